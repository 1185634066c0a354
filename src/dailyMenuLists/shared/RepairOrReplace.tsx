import { AdditionalDetails } from '#/dailyMenu/cards/AdditionalDetails';
import { EquipmentSpend } from '#/equipment/spend/EquipmentSpend';
import type { Spend } from '#/equipment/spend/spend';
import { EquipmentSpendStrings } from '#/strings/EquipmentSpendStrings';

/** Shows whether another repair is worth its price. Appears only if the cost of the equipment is known. */
export const RepairOrReplace = ({ equipment }: { equipment: Spend | null | undefined }) =>
  Number(equipment?.cost) > 0 && (
    <AdditionalDetails expandable label={EquipmentSpendStrings.title} detailList={[]}>
      <EquipmentSpend card={false} {...equipment} />
    </AdditionalDetails>
  );
