import { Fragment, type ReactNode, useState } from 'react';
import { ScrollView } from 'react-native';
import { Button } from '#/components/Button';
import { BottomDrawer } from '#/components/drawers/BottomDrawer';
import { DrawerListItem } from '#/components/drawers/DrawerListItem';
import { DrawerSubnavHeader } from '#/components/drawers/DrawerSubnavHeader';
import { Column } from '#/components/layout/Column';
import { Divider } from '#/components/layout/Divider';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { JobFilterStrings } from '#/strings/JobFilterStrings';

export type FilterSection<Filters> = {
  label: string;
  /** Renders the section's choices. They change the draft, which counts once it is applied. */
  render(draft: Filters, change: (changed: Partial<Filters>) => void): ReactNode;
};

type Props<Filters> = {
  visible: boolean;
  /** Those in force, from which each opening starts. */
  filters: Filters;
  sections: readonly FilterSection<Filters>[];
  onDismiss(): void;
  onPressApplyFilters(filters: Filters): void;
};

/** The drawer that narrows a list. Its owner closes it, and puts the filters in force. */
export function FilterDrawer<Filters extends object>({ visible, onDismiss, ...form }: Props<Filters>) {
  const [openLabel, setOpenLabel] = useState<string | null>(null);
  return (
    <BottomDrawer
      visible={visible}
      title={JobFilterStrings.filtersTitle}
      onDismiss={onDismiss}
      disableBottomSafeAreaInset
    >
      <FilterForm {...form} openLabel={openLabel} setOpenLabel={setOpenLabel} />
    </BottomDrawer>
  );
}

type FormProps<Filters> = Pick<Props<Filters>, 'filters' | 'sections' | 'onPressApplyFilters'> & {
  openLabel: string | null;
  setOpenLabel(label: string | null): void;
};

/** Lives only while the drawer is open, and the draft with it. */
function FilterForm<Filters extends object>({
  filters,
  sections,
  onPressApplyFilters,
  openLabel,
  setOpenLabel,
}: FormProps<Filters>) {
  const [draft, setDraft] = useState(filters);
  const openSection = sections.find(({ label }) => label === openLabel);

  return (
    <>
      <Column flex={1}>
        {openSection ? (
          <>
            <DrawerSubnavHeader label={openSection.label} onPressBack={() => setOpenLabel(null)} />
            <Divider />
            {openSection.render(draft, (changed) => setDraft((draft) => ({ ...draft, ...changed })))}
          </>
        ) : (
          <ScrollView>
            {sections.map(({ label }) => (
              <Fragment key={label}>
                <DrawerListItem label={label} hasChildren onPress={() => setOpenLabel(label)} />
                <Divider />
              </Fragment>
            ))}
          </ScrollView>
        )}
      </Column>
      <AnchoredFrame filled={false}>
        <Button onPress={() => onPressApplyFilters(draft)}>{JobFilterStrings.applyFiltersButtonLabel}</Button>
      </AnchoredFrame>
    </>
  );
}
