import { LabelledText } from '#/components/LabelledText';
import { Card } from '#/components/layout/Card';
import { Column } from '#/components/layout/Column';
import { Section } from '#/components/layout/Section';
import { DateHelper } from '#/formatting/DateHelper';
import { formatBarcode } from '#/formatting/formatBarcode';
import { useCurrencyFormatter } from '#/formatting/useCurrencyFormatter';
import { useUtilityScreens } from '#/navigation/useUtilityScreens';
import { AddEquipmentStrings as Strings } from '#/strings/AddEquipmentStrings';
import type { Equipment } from '../useCurrentEquipment';
import { LabelledImage } from './LabelledImage';

type Props = {
  equipment: Equipment;
  /** Shown as the equipment's type. */
  cleanedTypeName: string;
};

/** Shows the details of a piece of equipment, without a way to edit them. */
export function NewDetailsView({ equipment, cleanedTypeName }: Props) {
  const formatMoney = useCurrencyFormatter();
  const { showImage } = useUtilityScreens();
  const { barCode, cost, historicalSpend, warrantyExpiresOn, mainImage, modelTagImage } = equipment;
  const showPhoto = (image: string) => showImage({ image });

  return (
    <>
      <Section marginTop={20}>
        <Card title={Strings.tavoInformation}>
          <Column>
            <LabelledText
              label={Strings.barcodeTitleLabel}
              text={formatBarcode(barCode ?? '')}
              marginTop={0}
            />
            <LabelledText label={Strings.reviewEquipmentTypeLabel} text={cleanedTypeName} />
            <LabelledText label={Strings.reviewEquipmentName} text={equipment.name} />
            <LabelledText label={Strings.costOfAsset} text={cost && formatMoney(cost)} />
            <LabelledText
              label={Strings.historicalSpendLabel}
              text={historicalSpend && formatMoney(historicalSpend)}
            />
            <LabelledText label={Strings.equipmentLocationNotes} text={equipment.location} />
          </Column>
        </Card>
      </Section>
      <Section>
        <Card title={Strings.manufacturerDetails}>
          <Column>
            <LabelledText label={Strings.reviewManufacturer} text={equipment.manufacturer} marginTop={0} />
            <LabelledText label={Strings.modelNumber} text={equipment.modelNo} />
            <LabelledText label={Strings.serialNumber} text={equipment.serialNo} />
            <LabelledText
              label={Strings.warrantyExpiresOn}
              text={DateHelper.dateFromString(warrantyExpiresOn)}
            />
            <LabelledText label={Strings.warrantyNotes} text={equipment.warrantyNotes} />
          </Column>
        </Card>
      </Section>
      <Section marginBottom={87}>
        <Card title={Strings.photos}>
          <Column>
            <LabelledImage
              label={Strings.equipmentPhoto}
              imageUrl={mainImage?.url}
              marginTop={0}
              onImagePressed={showPhoto}
            />
            <LabelledImage
              label={Strings.modelPhotoLabel}
              imageUrl={modelTagImage?.url}
              onImagePressed={showPhoto}
            />
          </Column>
        </Card>
      </Section>
    </>
  );
}
