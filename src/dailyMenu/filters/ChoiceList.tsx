import type { ReactElement } from 'react';
import { SectionList } from 'react-native';
import { DrawerListItem } from '#/components/drawers/DrawerListItem';
import { toggleChoice } from '#/components/fields/toggleChoice';
import { Divider } from '#/components/layout/Divider';
import { FilterTitleRow } from './FilterTitleRow';

type Props<Choice> = {
  /** A group with a title has a switch for all of its choices. */
  groups: readonly { title?: string; choices: readonly Choice[] }[];
  chosen: readonly Choice[];
  onChange(chosen: Choice[]): void;
  getLabel(choice: Choice): string;
  /** Appears below the choices. */
  footer?: ReactElement;
};

/** A list in which the user can choose any number of items. */
export function ChoiceList<Choice extends string>({
  groups,
  chosen,
  onChange,
  getLabel,
  footer,
}: Props<Choice>) {
  const isChosen = (choice: Choice) => chosen.includes(choice);
  const switchAll = (choices: readonly Choice[], selected: boolean) =>
    onChange(
      selected
        ? [...chosen, ...choices.filter((choice) => !isChosen(choice))]
        : chosen.filter((choice) => !choices.includes(choice)),
    );

  return (
    <SectionList
      sections={groups.map(({ title, choices }) => ({ title, data: choices }))}
      keyExtractor={(choice) => choice}
      renderSectionHeader={({ section: { title, data } }) =>
        title ? (
          <FilterTitleRow
            title={title}
            selected={data.every(isChosen)}
            onSelectAll={(selected) => switchAll(data, selected)}
          />
        ) : null
      }
      renderItem={({ item: choice }) => (
        <DrawerListItem
          label={getLabel(choice)}
          isSelected={isChosen(choice)}
          onPress={() => onChange(toggleChoice(chosen, choice))}
        />
      )}
      ItemSeparatorComponent={Divider}
      ListFooterComponent={footer ?? Divider}
      stickySectionHeadersEnabled={false}
    />
  );
}
