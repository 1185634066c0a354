import { useMemo, useState } from 'react';
import { AnalyticsEventName, ClickElementType } from '#/analytics/events';
import { useTrack } from '#/analytics/useTrack';
import { getCategory } from '#/categories/serviceCategories';
import { TreeDrawer } from '#/components/drawers/TreeDrawer';
import { type TreePath, toPathKey } from '#/components/drawers/treePaths';
import { SelectorTrigger } from '#/components/fields/SelectorTrigger';
import { getNodesFromConnection } from '#/graphql/connections';
import type { ServiceCategory } from '#/graphql/schema.generated';
import { AddEquipmentStrings } from '#/strings/AddEquipmentStrings';
import { NewWorkOrderFlowStrings } from '#/strings/NewWorkOrderFlowStrings';
import { useFacility_EquipmentDetailsView_GetEquipmentForCategoriesQuery } from './EquipmentCategorySelector.generated';
import { displayName, getEquipmentCategoryTrees } from './getEquipmentCategoryTrees';

type Props = {
  valueText: string;
  /** Offers only the types of this service category. */
  category?: ServiceCategory;
  /** `isOther` means that the user needs a type below this one that isn't in the list. */
  selectCategory(type: { id: string; name: string }, isOther: boolean): void;
};

/** A field for choosing an equipment type from a tree. */
export function EquipmentCategorySelector({ valueText, category, selectCategory }: Props) {
  const track = useTrack();
  const [isOpen, setOpen] = useState(false);
  const result = useFacility_EquipmentDetailsView_GetEquipmentForCategoriesQuery({
    variables: { depth: 3, serviceCategory: category },
    fetchPolicy: 'network-only',
  });
  const types = result.data?.equipmentCategories;
  const { tree, pathIdMap, categoryTranslations } = useMemo(
    () => getEquipmentCategoryTrees(getNodesFromConnection(types)),
    [types],
  );
  const searchKeys = useMemo(() => Object.keys(pathIdMap), [pathIdMap]);

  const choose = (path: TreePath, option: string, isOther: boolean) => {
    const id = pathIdMap[toPathKey(path)];
    if (!id) return;
    selectCategory({ id, name: displayName(id, pathIdMap) }, isOther);
    track(AnalyticsEventName.ELEMENT_CLICKED, {
      label: AddEquipmentStrings.equipmentTypeLabel,
      trackingId: 'equipment_category_selector',
      elementType: ClickElementType.DROPDOWN_OPTION,
      link: null,
      option,
    });
    setOpen(false);
  };

  const getRow = (name: string) => {
    const entry = getCategory(categoryTranslations[name]);
    return entry ? { label: entry.name, Icon: entry.Icon } : undefined;
  };

  const getLevelIcon = (level: TreePath) => {
    const topLevelName = level.find((name) => categoryTranslations[name]);
    return getCategory(category ?? (topLevelName && categoryTranslations[topLevelName]))?.Icon;
  };

  return (
    <>
      <SelectorTrigger
        label={AddEquipmentStrings.equipmentTypeLabel}
        valueText={valueText}
        onPress={() => setOpen(true)}
      />
      <TreeDrawer
        visible={isOpen}
        title={AddEquipmentStrings.equipmentTypeSelectorLabel}
        description={AddEquipmentStrings.equipmentTypeSelectorSubtitle}
        levels={types && tree}
        searchKeys={searchKeys}
        loading={result.loading}
        onRetry={() => result.refetch()}
        getRow={getRow}
        getLevelIcon={getLevelIcon}
        nothingFoundText={AddEquipmentStrings.cantFindEquipmentType}
        opensAtTop
        keepsFound
        topHasOther={false}
        onChoose={(path) => choose(path, toPathKey(path.slice(0, -1)), false)}
        onChooseOther={(level) => choose(level, NewWorkOrderFlowStrings.otherNotFound, true)}
        onDismiss={() => setOpen(false)}
      />
    </>
  );
}
