import type { View } from 'react-native';

/** Moves the keyboard's focus into a layer that opens. What it returns gives the focus back. */
export function moveFocusInto(layer: View | null): (() => void) | undefined {
  const element = layer as unknown as HTMLElement | null;
  const before = document.activeElement as HTMLElement | null;
  // A field of the layer may have taken it already.
  if (!element || element.contains(before)) return undefined;
  const target = element.querySelector<HTMLElement>('[role=dialog]') ?? element;
  target.tabIndex = -1;
  target.style.outline = 'none';
  target.focus({ preventScroll: true });
  return () => {
    const isElsewhere = document.activeElement !== document.body && !element.contains(document.activeElement);
    if (!isElsewhere && before?.isConnected) before.focus({ preventScroll: true });
  };
}
