import { criticalCategories } from '#/categories/criticalCategories';
import { getCategoryString } from '#/categories/serviceCategories';
import type { ServiceCategory } from '#/graphql/schema.generated';
import { WhenLoaded } from '#/screen/WhenLoaded';
import { JobFilterStrings } from '#/strings/JobFilterStrings';
import { useFetchServiceCategoriesQuery } from './CategoryFilter.generated';
import { ChoiceList } from './ChoiceList';

type Props = {
  categories: readonly ServiceCategory[];
  onChangeCategory(categories: ServiceCategory[]): void;
  clientId: string;
};

export function CategoryFilter({ categories, onChangeCategory, clientId }: Props) {
  const result = useFetchServiceCategoriesQuery({
    variables: { clientId, submittable: true },
    fetchPolicy: 'cache-and-network',
  });

  return (
    <WhenLoaded result={result} value={result.data?.serviceCategories}>
      {(all) => (
        <ChoiceList
          groups={[
            { title: JobFilterStrings.criticalCategories, choices: criticalCategories },
            {
              title: JobFilterStrings.nonCriticalCategories,
              choices: all.map(({ key }) => key).filter((key) => !criticalCategories.includes(key)),
            },
          ]}
          chosen={categories}
          onChange={onChangeCategory}
          getLabel={getCategoryString}
        />
      )}
    </WhenLoaded>
  );
}
