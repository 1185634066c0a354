import { criticalCategories } from '#/categories/criticalCategories';
import { getCategory } from '#/categories/serviceCategories';
import { Chip } from '#/components/Chip';
import { PoliceRotatingLight } from '#/components/icons/PoliceRotatingLight';
import { Column } from '#/components/layout/Column';
import type { ServiceCategory } from '#/graphql/schema.generated';
import { DailyMenuStrings } from '#/strings/DailyMenuStrings';

type Props = {
  serviceCategory?: ServiceCategory | null;
  /** Whether overtime was approved. */
  isUrgent: boolean;
};

/** Marks urgent work and critical categories. */
export function CriticalDetails({ serviceCategory, isUrgent }: Props) {
  const category =
    serviceCategory && criticalCategories.includes(serviceCategory) ? getCategory(serviceCategory) : null;

  if (!isUrgent && !category) return null;
  return (
    <Column gap={8}>
      {isUrgent && <Chip icon={PoliceRotatingLight} label={DailyMenuStrings.urgentChip} color="critical" />}
      {category && (
        <Chip
          icon={category.BoldIcon ?? category.Icon}
          label={DailyMenuStrings.criticalChip}
          color="warning"
        />
      )}
    </Column>
  );
}
