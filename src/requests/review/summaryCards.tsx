import { getCategory } from '#/categories/serviceCategories';
import { Field } from '#/components/fields/Field';
import { Card } from '#/components/layout/Card';
import { formatPhoneNumber } from '#/formatting/phone';
import type { ServiceCategory } from '#/graphql/schema.generated';
import { getFullName } from '#/session/getFullName';
import { useLocale } from '#/session/MeProvider';
import { WorkOrderFormReviewScreenStrings as Strings } from '#/strings/WorkOrderFormReviewScreenStrings';
import {
  useWorkOrderFormContext,
  type WorkOrderFormValues,
} from '#/workOrderForm/WorkOrderFormContextProvider';

const yesOrNo = (answer: boolean) => (answer ? Strings.yes : Strings.no);

type GeneralInfoProps = {
  facilityName: string;
  serviceCategory: ServiceCategory;
  equipment: WorkOrderFormValues['equipment'];
  isUnderWarranty: boolean;
};

export function GeneralInfoSummaryCard({
  facilityName,
  serviceCategory,
  equipment,
  isUnderWarranty,
}: GeneralInfoProps) {
  const category = getCategory(serviceCategory);
  return (
    <Card title={Strings.generalInfoCardTitle}>
      <Field label={Strings.facilityLabel}>{facilityName}</Field>
      {category && <Field label={Strings.categoryLabel}>{category.name}</Field>}
      {equipment && (
        <>
          <Field label={Strings.equipmentLabel}>
            {equipment === 'other' ? Strings.equipmentOtherNotFound : equipment.name}
          </Field>
          <Field label={Strings.warrantyLabel}>{yesOrNo(isUnderWarranty)}</Field>
        </>
      )}
    </Card>
  );
}

type IssueProps = { issueTitle: string; isCallback: boolean | null; additionalDetails: string | null };

export const IssueSummaryCard = ({ issueTitle, isCallback, additionalDetails }: IssueProps) => (
  <Card title={Strings.issueCardTitle}>
    <Field label={Strings.issueLabel}>{issueTitle}</Field>
    {isCallback !== null && <Field label={Strings.isCallbackLabel}>{yesOrNo(isCallback)}</Field>}
    {additionalDetails !== null && <Field label={Strings.additionalDetailsLabel}>{additionalDetails}</Field>}
  </Card>
);

export function FacilityInfoSummaryCard() {
  const locale = useLocale();
  const { pointOfContact, facilityAccessDetails } = useWorkOrderFormContext().formValues;
  if (!pointOfContact) return null;
  const { user, fullName, phoneNumber } = pointOfContact;
  const lines = user
    ? [getFullName(user), formatPhoneNumber(user.profile?.phone, locale)]
    : [fullName, phoneNumber];
  return (
    <Card title={Strings.facilityInfoCardTitle}>
      <Field label={Strings.pointOfContactLabel}>{lines.filter(Boolean).join('\n')}</Field>
      <Field label={Strings.facilityAccessDetailsLabel}>{facilityAccessDetails}</Field>
    </Card>
  );
}
