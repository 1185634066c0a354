import { criticalCategories } from '#/categories/criticalCategories';
import { getCategoryString } from '#/categories/serviceCategories';
import type { ServiceCategory } from '#/graphql/schema.generated';
import { JobFilterStrings } from '#/strings/JobFilterStrings';
import { useFetchServiceCategoriesQuery } from './CategoryFilter.generated';
import { ChoiceList } from './ChoiceList';

type Props = {
  categories: readonly ServiceCategory[];
  onChangeCategory(categories: ServiceCategory[]): void;
  clientId: string;
};

export function CategoryFilter({ categories, onChangeCategory, clientId }: Props) {
  const { data } = useFetchServiceCategoriesQuery({ variables: { clientId, submittable: true } });
  const otherCategories = (data?.serviceCategories ?? [])
    .map(({ key }) => key)
    .filter((key) => !criticalCategories.includes(key));

  return (
    <ChoiceList
      groups={[
        { title: JobFilterStrings.criticalCategories, choices: criticalCategories },
        { title: JobFilterStrings.nonCriticalCategories, choices: otherCategories },
      ]}
      chosen={categories}
      onChange={onChangeCategory}
      getLabel={getCategoryString}
    />
  );
}
