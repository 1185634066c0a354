import { Fragment, type ReactNode } from 'react';
import { View } from 'react-native';
import { useTheme } from '#/theme/ThemeProvider';
import { getSelectedProps } from '../getSelectedProps';
import { CheckCircle1 } from '../icons/CheckCircle1';
import { Column } from '../layout/Column';
import { Divider } from '../layout/Divider';
import { Touchable } from '../Touchable';

type Props<Item> = {
  items?: readonly Item[] | null;
  renderItem(item: Item): ReactNode;
  isSelected(item: NoInfer<Item>): boolean;
  onItemSelected(item: NoInfer<Item>): void;
};

/** A list that marks the selected items. Its owner decides how many items can be selected. */
export function SelectableList<Item>({ items, renderItem, isSelected, onItemSelected }: Props<Item>) {
  const { surface, border } = useTheme().palette;
  return (
    <View style={{ borderWidth: 1, borderRadius: 8, borderColor: border.subdued, overflow: 'hidden' }}>
      {items?.map((item, index) => {
        const selected = isSelected(item);
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: the rows hold no state
          <Fragment key={index}>
            {index > 0 && <Divider />}
            <Touchable
              accessibilityRole="button"
              {...getSelectedProps(selected)}
              onPress={() => onItemSelected(item)}
              style={{
                flexDirection: 'row',
                alignItems: 'center',
                padding: 16,
                backgroundColor: selected ? surface.selected : undefined,
              }}
            >
              <Column flex={1}>{renderItem(item)}</Column>
              <Column marginLeft={16} minWidth={24} minHeight={24}>
                {selected && <CheckCircle1 size={24} color="interactive" />}
              </Column>
            </Touchable>
          </Fragment>
        );
      })}
    </View>
  );
}
