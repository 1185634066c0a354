import { useEffect, useState } from 'react';
import type { FocusEvent, ViewInstance } from 'react-native';
import { createFocusKeeper, moveFocusInto as moveInto } from './focusKeeper.web';

/** In a browser, the screen reader follows the keyboard's focus. So these functions do nothing. */
export const moveReaderInto = (_dialog: ViewInstance | null): void => {};
export const rememberPress = (): void => {};
export const keepReaderInAlert = (): void => {};
export const letReaderFinish = (): void => {};
export const blurField = (): void => {};

/** Moves the keyboard's focus into a layer that opens. */
export function moveFocusInto(layer: ViewInstance | null): void {
  if (layer) moveInto(layer as unknown as HTMLElement);
}

/**
 * Returns props for a view that can be covered. They remember which element of the view has the keyboard's focus. When
 * the view is no longer covered, that element gets the focus back, unless another element has it by then.
 */
export function useReturningFocus(isCovered: boolean): { onFocus(event: FocusEvent): void } {
  const [keeper] = useState(createFocusKeeper);
  useEffect(() => keeper.cover(isCovered), [isCovered]);
  useEffect(() => keeper.stop, []);
  return { onFocus: keeper.remember };
}
