import { AdditionalDetails } from '#/dailyMenu/cards/AdditionalDetails';
import { EquipmentSpend } from '#/equipment/spend/EquipmentSpend';
import type { Spend } from '#/equipment/spend/spend';
import { EquipmentSpendStrings } from '#/strings/EquipmentSpendStrings';

/** A card's block on whether another repair of the machine pays. Closed at first; only for machines whose cost is known. */
export const RepairOrReplace = ({ equipment }: { equipment: Spend | null | undefined }) =>
  Number(equipment?.cost) > 0 && (
    <AdditionalDetails expandable label={EquipmentSpendStrings.title} detailList={[]}>
      <EquipmentSpend card={false} {...equipment} />
    </AdditionalDetails>
  );
