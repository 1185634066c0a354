import { getCategory } from '#/categories/serviceCategories';
import { Field } from '#/components/fields/Field';
import { Card } from '#/components/layout/Card';
import { Grid } from '#/components/layout/Grid';
import { WorkOrderDetailsCardStrings as Strings } from '#/strings/WorkOrderDetailsCardStrings';
import type { AssignableWorkOrder } from './assignment';

const columns = { columnTargetWidth: 320, gridGap: 16 };

type Props = Pick<AssignableWorkOrder, 'title' | 'serviceCategory' | 'facility' | 'equipment'> & {
  isCallback: boolean;
  additionalDetails: string | null;
};

export function WorkOrderDetailsCard(props: Props) {
  const { title, serviceCategory, facility, equipment, isCallback, additionalDetails } = props;
  const category = getCategory(serviceCategory);
  return (
    <Card title={Strings.title}>
      <Grid {...columns}>
        <Field label={Strings.issueLabel}>{title}</Field>
        {category && <Field label={Strings.categoryLabel}>{category.name}</Field>}
        <Field label={Strings.facilityLabel}>{facility.name}</Field>
        {equipment && (
          <Field label={Strings.equipmentLabel}>{equipment.name || Strings.equipmentOtherNotFound}</Field>
        )}
        <Field label={Strings.callbackLabel}>{isCallback ? Strings.yes : Strings.no}</Field>
        <Field label={Strings.additionalDetailsLabel}>{additionalDetails}</Field>
      </Grid>
    </Card>
  );
}
