import { getCategoryString } from '#/categories/serviceCategories';
import { ChoiceList } from '#/dailyMenu/filters/ChoiceList';
import type { ServiceCategory } from '#/graphql/schema.generated';
import { useFacility_WorkOrdersScreen_FetchServiceCategoriesQuery } from './CategoryFilter.generated';

type Props = {
  categories: readonly ServiceCategory[];
  onChangeCategories(categories: ServiceCategory[]): void;
  clientId: string | undefined;
};

export function CategoryFilter({ categories, onChangeCategories, clientId }: Props) {
  const { data } = useFacility_WorkOrdersScreen_FetchServiceCategoriesQuery({ variables: { clientId } });
  const keys = data?.serviceCategories?.map(({ key }) => key) ?? [];
  return (
    <ChoiceList
      groups={[{ choices: keys }]}
      chosen={categories}
      onChange={onChangeCategories}
      getLabel={getCategoryString}
    />
  );
}
