import { useState } from 'react';
import { BarcodeInput } from '#/components/fields/BarcodeInput';
import { CurrencyField } from '#/components/fields/CurrencyField';
import { DateField } from '#/components/fields/DateField';
import { Field } from '#/components/fields/Field';
import { TextAreaField } from '#/components/fields/TextAreaField';
import { TextField } from '#/components/fields/TextField';
import { Column } from '#/components/layout/Column';
import type { ServiceCategory } from '#/graphql/schema.generated';
import { useUtilityScreens } from '#/navigation/useUtilityScreens';
import { AddEquipmentStrings as Strings } from '#/strings/AddEquipmentStrings';
import { EquipmentCategorySelector } from './EquipmentCategorySelector';
import { EquipmentImages } from './EquipmentImages';
import { EquipmentOCRView } from './EquipmentOCRView';
import { type EquipmentDetails, prefillName, type Uploads } from './equipmentDetails';
import { ManufacturerSelector } from './ManufacturerSelector';
import { useEquipmentOCR } from './useEquipmentOCR';

type Props = {
  details: EquipmentDetails;
  onChange(changed: Partial<EquipmentDetails>): void;
  onUploading(changed: Partial<Uploads>): void;
  /** Offers only the equipment types of this service category. */
  category?: ServiceCategory;
};

/** The fields for adding and editing equipment. */
export function EquipmentDetailsView({ details, onChange, onUploading, category }: Props) {
  const { showBarcodeScanner } = useUtilityScreens();
  const { mutate: readTag, data: reading, isPending: isReading } = useEquipmentOCR();
  const { modelNumber, serialNumber } = details;

  return (
    <Column gap={32}>
      <Field helperText={Strings.barcodeHelpText}>
        <BarcodeInput
          title={Strings.barcodeTitleLabel}
          barcode={details.editableBarcode}
          trackingId="equipment_barcode_input"
          onPress={() =>
            showBarcodeScanner({ onScan: ({ barcode }) => onChange({ editableBarcode: barcode }) })
          }
          onClearPressed={() => onChange({ editableBarcode: '' })}
        />
      </Field>
      <Column>
        <EquipmentImages
          label={Strings.equipmentPhoto}
          initialImage={details.mainImage}
          setImage={(mainImage) => onChange({ mainImage })}
          setIsUploading={(mainImage) => onUploading({ mainImage })}
        />
      </Column>
      <Column>
        <EquipmentImages
          label={Strings.modelPhotoLabel}
          initialImage={details.modelImage}
          setImage={(modelImage) => {
            onChange({ modelImage });
            if (modelImage) readTag(modelImage);
          }}
          setIsUploading={(modelTagImage) => onUploading({ modelTagImage })}
        />
      </Column>
      <EquipmentCategorySelector
        valueText={details.equipmentType}
        category={category}
        selectCategory={({ id, name }, isOther) =>
          onChange({
            equipmentTypeId: id,
            equipmentType: isOther ? Strings.otherNotFound : name,
            equipmentTypeCleanedName: name,
          })
        }
      />
      <ManufacturerSelector
        value={details.manufacturer}
        onSelect={(manufacturer, otherManufacturer) => onChange({ manufacturer, otherManufacturer })}
      />
      {details.otherManufacturer && (
        <TextField
          label={`${Strings.manufacturerNamePlaceholder}*`}
          helperText={Strings.manufacturerFieldSubtitle}
          value={details.manufacturerField}
          autoCorrect={false}
          onChange={(manufacturerField) => onChange({ manufacturerField })}
        />
      )}
      <TextField
        label={Strings.equipmentName}
        value={details.equipmentName}
        onChange={(equipmentName) => onChange({ equipmentName })}
        onBlur={() => {
          if (details.equipmentName) return;
          const { equipmentName, isNameOpen } = prefillName(details);
          onChange({ equipmentName, isNameOpen });
        }}
      />
      <EquipmentOCRView
        modelNumber={modelNumber}
        serialNumber={serialNumber}
        equipmentOcrResult={reading}
        loading={isReading}
        setModelSerialNumbers={(modelNumber, serialNumber) => onChange({ modelNumber, serialNumber })}
      />
      <TextField
        label={Strings.modelNumber}
        helperText={Strings.modelSubtitle}
        value={modelNumber}
        autoCorrect={false}
        onChange={(modelNumber) => onChange({ modelNumber })}
      />
      <TextField
        label={Strings.serialNumber}
        helperText={Strings.serialSubtitle}
        value={serialNumber}
        autoCorrect={false}
        onChange={(serialNumber) => onChange({ serialNumber })}
      />
      <CurrencyField
        label={Strings.costOfAsset}
        value={details.cost}
        onChange={(cost) => onChange({ cost })}
      />
      <CurrencyField
        label={Strings.historicalSpendLabel}
        value={details.historicalSpend}
        onChange={(historicalSpend) => onChange({ historicalSpend })}
      />
      <TextAreaField
        label={Strings.equipmentLocationNotes}
        helperText={Strings.equipmentNotesHelpText}
        numberOfLines={4}
        value={details.equipmentLocationNotes}
        onChange={(equipmentLocationNotes) => onChange({ equipmentLocationNotes })}
      />
      <WarrantyDateField
        date={details.warrantyExpirationDate}
        onChange={(warrantyExpirationDate) => onChange({ warrantyExpirationDate })}
      />
      <TextAreaField
        label={Strings.warrantyNotes}
        numberOfLines={4}
        value={details.warrantyNotes}
        onChange={(warrantyNotes) => onChange({ warrantyNotes })}
      />
    </Column>
  );
}

function WarrantyDateField({ date, onChange }: { date: Date | null; onChange(date: Date | null): void }) {
  const [calendarVisible, setCalendarVisible] = useState(false);
  return (
    <DateField
      fieldName={Strings.warrantyExpiresOn}
      date={date}
      calendarVisible={calendarVisible}
      onPress={() => setCalendarVisible(true)}
      onDismiss={() => setCalendarVisible(false)}
      onChange={(date) => {
        onChange(date);
        setCalendarVisible(false);
      }}
      onClearPress={() => {
        onChange(null);
        setCalendarVisible(true);
      }}
    />
  );
}
