import { useEffect, useState } from 'react';
import type { FocusEvent, View } from 'react-native';
import { createFocusKeeper, moveFocusInto as moveInto } from './focusKeeper.web';

/** In a browser the screen reader follows the keyboard's focus. */
export const moveReaderInto = (_dialog: View | null): void => {};

/** Moves the keyboard's focus into a layer that opens. */
export function moveFocusInto(layer: View | null): void {
  if (layer) moveInto(layer as unknown as HTMLElement);
}

/**
 * What covers a view takes the keyboard's focus from it. Once nothing does any more, the focus goes back to
 * where it was in the view, unless something else has it by then. Returns props for the view.
 */
export function useReturningFocus(isCovered: boolean): { onFocus(event: FocusEvent): void } {
  const [keeper] = useState(createFocusKeeper);
  useEffect(() => keeper.cover(isCovered), [isCovered]);
  useEffect(() => keeper.stop, []);
  return { onFocus: keeper.remember };
}
