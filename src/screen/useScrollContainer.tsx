import { type ReactElement, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  type RefreshControlProps,
  type ViewInstance,
} from 'react-native';
import { isHidden } from '#/components/layout/isHidden';
import { useKeyboardOverlap } from '#/components/layout/keyboard';
import { BaseScreenRefreshControl } from './BaseScreenRefreshControl';
import { RefreshControl } from './RefreshControl';
import { useBaseScreen } from './ScreenProvider';
import { useKeyboardInsets } from './useKeyboardInsets';

export type RefreshProps = {
  /** Replaces the control that refetches the screen's queries. */
  refreshControl?: ReactElement<RefreshControlProps>;
  /** Called when the user pulls down a screen that has no queries to refetch. */
  onRefresh?: (() => void) | null;
  refreshing?: boolean;
};

/**
 * Returns the props that all scroll views and lists of a screen share. Pass `container` to React Native's component,
 * and `frame` to the view around it.
 */
export function useScrollContainer({ refreshControl, onRefresh, refreshing = false }: RefreshProps) {
  const { onScroll, onContentSizeChange, queryResultsToRefresh } = useBaseScreen();
  const heights = useRef({ visible: 0, content: 0 });
  const [overflows, setOverflows] = useState(false);
  const canRefresh = queryResultsToRefresh.length > 0;
  const frameRef = useRef<ViewInstance>(null);
  const keyboardOverlap = useKeyboardOverlap(frameRef);
  const hasKeyboardInsets = useKeyboardInsets();

  const setHeights = (changed: Partial<typeof heights.current>) => {
    heights.current = { ...heights.current, ...changed };
    setOverflows(heights.current.content > heights.current.visible);
  };

  const getRefreshControl = () => {
    if (refreshControl) return refreshControl;
    if (onRefresh && !canRefresh) return <RefreshControl refreshing={refreshing} onRefresh={onRefresh} />;
    return <BaseScreenRefreshControl queryResultsToRefresh={queryResultsToRefresh} />;
  };

  return {
    /** Whether the content is taller than its visible part. */
    overflows: overflows || keyboardOverlap > 0,
    canRefresh,
    frame: {
      ref: frameRef,
      // iOS adds the space for the keyboard inside the scroll view, and scrolls to the focused field.
      style: { flex: 1, paddingBottom: Platform.OS === 'ios' ? 0 : keyboardOverlap },
    },
    container: {
      automaticallyAdjustKeyboardInsets: hasKeyboardInsets,
      // By default, React Native turns this on for lists on Android, and off when a header becomes sticky. Then Android
      // loses the first rows, and can end the app.
      removeClippedSubviews: false,
      refreshControl: getRefreshControl(),
      onLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
        if (!isHidden(layout)) setHeights({ visible: layout.height });
      },
      onContentSizeChange: (width: number, height: number) => {
        if (isHidden({ width })) return;
        setHeights({ content: height });
        onContentSizeChange();
      },
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        if (!isHidden(nativeEvent.layoutMeasurement)) onScroll(nativeEvent.contentOffset.y);
      },
      scrollEventThrottle: 16,
      showsVerticalScrollIndicator: false,
      // Otherwise, the first press on a button would only close the keyboard.
      keyboardShouldPersistTaps: 'handled' as const,
    },
  };
}
