import { type FocusEvent, useEffect, useRef } from 'react';
import type { View } from 'react-native';

/** In a browser the screen reader follows the keyboard's focus. */
export const moveReaderInto = (_dialog: View | null): void => {};

/** Moves the keyboard's focus into a layer that opens. */
export function moveFocusInto(layer: View | null): void {
  const element = layer as unknown as HTMLElement | null;
  // A field of the layer may have taken it already.
  if (!element || element.contains(document.activeElement)) return;
  const target = element.querySelector<HTMLElement>('[role=dialog]') ?? element;
  target.tabIndex = -1;
  target.style.outline = 'none';
  target.focus({ preventScroll: true });
}

/**
 * What covers a view takes the keyboard's focus from it. Once nothing does any more, the focus goes back to
 * where it was in the view, unless something else has it by then. Returns props for the view.
 */
export function useReturningFocus(isCovered: boolean): object {
  const latest = useRef<HTMLElement>(null);

  useEffect(() => {
    const active = document.activeElement;
    const isFree = !active || active === document.body || active.closest('[inert]');
    if (!isCovered && isFree) latest.current?.focus({ preventScroll: true });
  }, [isCovered]);

  return {
    onFocus({ currentTarget, target }: FocusEvent<HTMLElement>) {
      // React also tells of the focus in a layer that is only written inside of the view.
      if (currentTarget.contains(target)) latest.current = target;
    },
  };
}
