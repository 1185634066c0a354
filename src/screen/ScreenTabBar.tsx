import { ScrollView } from 'react-native';
import { TouchableOpacity } from '#/components/Touchable';
import { Typography } from '#/components/Typography';
import { slopAround } from '#/components/touchArea';
import { useTheme } from '#/theme/ThemeProvider';

type Props = {
  sections: readonly { title: string }[];
  activeIndex: number;
  onPressTab(index: number): void;
};

/** One tab for each section of a list. */
export function ScreenTabBar({ sections, activeIndex, onPressTab }: Props) {
  const { palette } = useTheme();
  return (
    <ScrollView
      horizontal
      scrollsToTop={false}
      role="tablist"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={{ paddingHorizontal: 16 }}
    >
      {sections.map(({ title }, index) => (
        <TouchableOpacity
          // biome-ignore lint/suspicious/noArrayIndexKey: two sections may have the same title
          key={index}
          role="tab"
          aria-selected={index === activeIndex}
          hitSlop={slopAround(25)}
          onPress={() => onPressTab(index)}
          style={{
            marginHorizontal: 8,
            paddingBottom: 4,
            borderBottomWidth: 2,
            borderBottomColor: index === activeIndex ? palette.border.interactive : 'transparent',
          }}
        >
          <Typography role="button">{title}</Typography>
        </TouchableOpacity>
      ))}
    </ScrollView>
  );
}
