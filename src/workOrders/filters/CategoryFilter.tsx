import { getCategoryString } from '#/categories/serviceCategories';
import { ChoiceList } from '#/dailyMenu/filters/ChoiceList';
import type { ServiceCategory } from '#/graphql/schema.generated';
import { WhenLoaded } from '#/screen/WhenLoaded';
import { useFacility_WorkOrdersScreen_FetchServiceCategoriesQuery } from './CategoryFilter.generated';

type Props = {
  categories: readonly ServiceCategory[];
  onChangeCategories(categories: ServiceCategory[]): void;
  clientId: string | undefined;
};

export function CategoryFilter({ categories, onChangeCategories, clientId }: Props) {
  const result = useFacility_WorkOrdersScreen_FetchServiceCategoriesQuery({
    variables: { clientId },
    fetchPolicy: 'cache-and-network',
  });
  return (
    <WhenLoaded result={result} value={result.data?.serviceCategories}>
      {(all) => (
        <ChoiceList
          groups={[{ choices: all.map(({ key }) => key) }]}
          chosen={categories}
          onChange={onChangeCategories}
          getLabel={getCategoryString}
        />
      )}
    </WhenLoaded>
  );
}
