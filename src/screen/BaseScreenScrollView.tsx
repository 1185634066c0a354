import { Children, isValidElement, type ReactNode } from 'react';
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import { BaseScreenHeader } from './BaseScreenHeader';
import { useBaseScreen } from './ScreenProvider';
import { type RefreshProps, useScrollContainer } from './useScrollContainer';

type Props = Pick<RefreshProps, 'refreshControl'> & {
  /** Those that are screen headers stick to the top. */
  children?: ReactNode;
  /** It is no higher than its content, and leaves the rest of the room to what stands beside it. */
  fitsContent?: boolean;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** A mark of `recording`. */
  fsClass?: string;
};

export const isScreenHeader = (node: ReactNode): boolean =>
  isValidElement(node) && node.type === BaseScreenHeader;

/** The positions of the screen headers in a list. */
export const getStickyIndices = (nodes: readonly ReactNode[]): number[] =>
  nodes.flatMap((node, index) => (isScreenHeader(node) ? [index] : []));

/** The scrolling body of a screen, for forms, details and everything that isn't a long list. */
export function BaseScreenScrollView({
  children,
  fitsContent = false,
  style,
  contentContainerStyle,
  refreshControl,
  ...marks
}: Props) {
  const { scrollViewRef } = useBaseScreen();
  const { frame, container, overflows, canRefresh } = useScrollContainer({ refreshControl });
  // Without the empty ones, whose places the platforms count differently.
  const shownChildren = Children.toArray(children);
  const size = fitsContent ? { flex: undefined, flexGrow: 0, flexShrink: 1 } : { flex: 1 };

  return (
    <View {...frame} style={{ ...frame.style, ...size }}>
      <ScrollView
        {...container}
        {...marks}
        ref={scrollViewRef}
        scrollEnabled={overflows || canRefresh}
        stickyHeaderIndices={getStickyIndices(shownChildren)}
        style={[size, style]}
        contentContainerStyle={contentContainerStyle}
      >
        {shownChildren}
      </ScrollView>
    </View>
  );
}
