import { Children, type ReactNode, useState } from 'react';
import { PixelRatio, type StyleProp, View, type ViewStyle } from 'react-native';
import { isHidden } from './isHidden';

type Props = {
  /** The smallest width of a column. Only a single column can be narrower. */
  columnTargetWidth: number;
  gridGap: number;
  /** The width of each cell, divided by its height. */
  aspectRatio?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export function getColumns(width: number, targetWidth: number, gap: number) {
  const count = Math.max(1, Math.floor((width + gap) / (targetWidth + gap)));
  // Phones report widths in whole pixels, so the row may be almost one pixel narrower. The columns leave this pixel
  // free and are rounded down, because otherwise the last one might not fit into the row.
  const columnWidth = (width - 1 / PixelRatio.get() + gap) / count - gap;
  return { count, columnWidth: Math.floor(columnWidth * 100) / 100 };
}

/** Lays its children out in equal columns, as many as the width allows. Skips absent children. */
export function Grid({ columnTargetWidth, gridGap, aspectRatio, style, children }: Props) {
  const [width, setWidth] = useState<number>();
  const { count, columnWidth } = getColumns(width ?? 0, columnTargetWidth, gridGap);

  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => {
        // A hidden page keeps its cells. Without them, it would get shorter and lose its scroll position.
        if (!isHidden(layout)) setWidth(layout.width);
      }}
      style={[{ flexDirection: 'row', flexWrap: 'wrap', flexGrow: 1 }, style]}
    >
      {width !== undefined &&
        Children.toArray(children).map((child, index) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: the child inside has the key that its owner gave it
            key={index}
            style={{
              width: columnWidth,
              aspectRatio,
              marginLeft: index % count ? gridGap : 0,
              marginTop: index >= count ? gridGap : 0,
            }}
          >
            {child}
          </View>
        ))}
    </View>
  );
}
