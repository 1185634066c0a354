import type { FocusEvent } from 'react-native';
import { hasScreenKeys } from '#/platform/controlKeys.web';

/** Matches the titles of layers and screens. A dialog has its title as a label. */
const names = '[role=dialog], [role=heading]';

export const controls = 'a, button, input, textarea, [tabindex="0"]';

const findShown = (part: HTMLElement, selector: string) =>
  Array.from(part.querySelectorAll<HTMLElement>(selector)).filter(
    (element) => element.getClientRects().length && !element.matches(':disabled'),
  );

/** TypeScript's browser types don't have `focusVisible` yet. */
function focus(element: HTMLElement, options?: FocusOptions & { focusVisible?: boolean }): void {
  if (!element.matches(`${controls}, [tabindex]`)) {
    element.tabIndex = -1;
    element.style.outline = 'none';
    // Otherwise, a press next to the controls would focus this element again, and the keys for scrolling would do
    // nothing.
    element.addEventListener('pointerdown', () => element.removeAttribute('tabindex'), { once: true });
  }
  element.focus(options);
}

/** Whether no reachable element has the keyboard's focus. */
export function isFocusFree(): boolean {
  const active = document.activeElement;
  return !active || active === document.body || Boolean(active.closest('[inert], [aria-hidden=true]'));
}

/** Moves the keyboard's focus to the title of an opened layer or screen or, if it has none yet, to its view. */
export function moveFocusInto(view: HTMLElement): void {
  const active = document.activeElement;
  // A field in the view may already have the focus.
  if (active !== view && view.contains(active)) return;
  focus(findShown(view, names)[0] ?? view, { preventScroll: true });
}

/**
 * Returns the element that gets the focus after the focused one was removed: a control next to it or, if there is none,
 * the nearest title.
 */
function findNext(view: HTMLElement, { target, removedNodes, previousSibling }: MutationRecord): HTMLElement {
  const parent = target as HTMLElement;
  // If a title was removed too, this wasn't just a row but, for example, a step of a form.
  const hadName = Array.from(removedNodes).some((node) => (node as HTMLElement).querySelector?.(names));
  const neighbours = hadName ? [] : findShown(parent, controls);
  const next = neighbours.find(
    (control) =>
      !previousSibling ||
      (previousSibling.compareDocumentPosition(control) & Node.DOCUMENT_POSITION_FOLLOWING &&
        !previousSibling.contains(control)),
  );
  if (neighbours.length) return next ?? neighbours.at(-1)!;

  for (let part: HTMLElement | null = parent; part && view.contains(part); part = part.parentElement) {
    const [name] = findShown(part, names);
    if (name) return name;
  }
  return view;
}

/**
 * Returns the element or, if it is a control that these changes have added, the element around it. A press may replace its
 * own button, such as "Choose" with "Remove". Another press of the key must not undo the first.
 */
function stayBefore(element: HTMLElement, changes: MutationRecord[]): HTMLElement {
  const isNew = changes.some(({ addedNodes }) =>
    Array.from(addedNodes).some((node) => node.contains(element)),
  );
  return isNew && element.matches(controls) ? element.parentElement! : element;
}

/** Remembers which element of a view has the keyboard's focus, and restores the focus after it was lost. */
export function createFocusKeeper() {
  let view: HTMLElement | null = null;
  let latest: HTMLElement | null = null;
  let hasRing = false;
  let isOfKeyboard = false;
  let isTaken = false;
  let isCovered = false;

  const isWanted = () => !isCovered && isFocusFree();

  const observer = new MutationObserver((changes) => {
    if (!view || !latest) return;
    const isGone = !latest.isConnected;
    if (document.activeElement === view || (isGone && latest.matches(names) && isWanted())) {
      // A screen's title may appear only after its record has loaded.
      moveFocusInto(view);
      return;
    }
    if (isGone) {
      const removal = changes.find(
        ({ target, removedNodes }) =>
          target.isConnected && Array.from(removedNodes).some((node) => node.contains(latest)),
      );
      latest = removal ? stayBefore(findNext(view, removal), changes) : null;
    }
    // A busy button loses the focus, and so do the fields of a form that is being sent.
    isTaken ||= isGone || Boolean(latest?.matches(':disabled, [inert] *'));
    // Waits, because a layer or a screen that opens at the same time takes the focus first.
    if (isTaken && isOfKeyboard && isWanted()) {
      setTimeout(() => isWanted() && latest && focus(latest, { preventScroll: true }), 50);
    }
  });

  return {
    remember(event: FocusEvent) {
      const [owner, target] = [event.currentTarget, event.target] as unknown as [HTMLElement, HTMLElement];
      // React also reports the focus in a layer that is written inside of the view, but rendered elsewhere.
      if (!owner.contains(target)) return;
      if (!view) {
        observer.observe(owner, { childList: true, subtree: true, attributeFilter: ['disabled', 'inert'] });
      }
      view = owner;
      latest = target;
      hasRing = target.matches(':focus-visible');
      // On a touch screen, nobody needs the focus, and a text field would open the on-screen keyboard.
      isOfKeyboard = !hasScreenKeys && hasRing;
      isTaken = false;
    },
    cover(isCoveredNow: boolean) {
      isCovered = isCoveredNow;
      if (!latest || !isWanted() || (hasScreenKeys && latest.matches('input, textarea'))) return;
      // Without `focusVisible`, browsers draw a ring around an element that was pressed with the mouse, if the user has
      // typed since.
      focus(latest, { preventScroll: true, focusVisible: hasRing });
    },
    stop: () => observer.disconnect(),
  };
}
