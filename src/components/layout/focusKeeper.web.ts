import type { FocusEvent } from 'react-native';
import { hasScreenKeys } from '#/platform/controlKeys.web';

/** What tells the name of a layer or a screen. */
const names = '[role=dialog], [role=heading]';

const controls = 'a, button, input, textarea, [tabindex="0"]';

const findShown = (part: HTMLElement, selector: string) =>
  Array.from(part.querySelectorAll<HTMLElement>(selector)).filter(
    (element) => element.getClientRects().length && !element.matches(':disabled'),
  );

/** `focusVisible` is newer than the types of the browser. */
function focus(element: HTMLElement, options?: FocusOptions & { focusVisible?: boolean }): void {
  if (!element.matches(`${controls}, [tabindex]`)) {
    element.tabIndex = -1;
    element.style.outline = 'none';
    // A press beside all controls would focus it again, and the keys that scroll would do nothing.
    element.addEventListener('pointerdown', () => element.removeAttribute('tabindex'), { once: true });
  }
  element.focus(options);
}

/** Whether nothing that is in reach has the keyboard's focus. */
export function isFocusFree(): boolean {
  const active = document.activeElement;
  return !active || active === document.body || Boolean(active.closest('[inert], [aria-hidden=true]'));
}

/** Moves the keyboard's focus into a layer or a screen that opens: to its name, if that is there already. */
export function moveFocusInto(view: HTMLElement): void {
  const active = document.activeElement;
  // A field of it may have taken it already.
  if (active !== view && view.contains(active)) return;
  focus(findShown(view, names)[0] ?? view, { preventScroll: true });
}

/** What a removed control leaves the focus to: the next one beside it, or else the name of what it was in. */
function findNext(view: HTMLElement, { target, removedNodes, previousSibling }: MutationRecord): HTMLElement {
  const parent = target as HTMLElement;
  // What goes with a title of its own was more than a row: a step of a form, say.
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
 * Returns the control, or the element around it if these changes have added the control. A press may replace its own
 * button, such as "Choose" with "Remove": another press of the key must not undo the first.
 */
function stayBefore(control: HTMLElement, changes: MutationRecord[]): HTMLElement {
  const added = changes
    .flatMap(({ addedNodes }) => Array.from(addedNodes as NodeListOf<HTMLElement>))
    .find((node) => node.contains(control));
  if (!added) return control;
  return added.matches(controls) ? added.parentElement! : added;
}

/** Remembers where the keyboard's focus is in a view, and gives it back after something has taken it. */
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
      // A page gets its title with the record that it shows.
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
    // A button can't have the focus while it waits for an answer, nor can the fields of a form that is sent.
    isTaken ||= isGone || Boolean(latest?.matches(':disabled, [inert] *'));
    // What has opened instead takes it first.
    if (isTaken && isOfKeyboard && isWanted()) {
      setTimeout(() => isWanted() && latest && focus(latest, { preventScroll: true }), 50);
    }
  });

  return {
    remember(event: FocusEvent) {
      const [owner, target] = [event.currentTarget, event.target] as unknown as [HTMLElement, HTMLElement];
      // React also tells of the focus in a layer that is only written inside of the view.
      if (!owner.contains(target)) return;
      if (!view) {
        observer.observe(owner, { childList: true, subtree: true, attributeFilter: ['disabled', 'inert'] });
      }
      view = owner;
      latest = target;
      hasRing = target.matches(':focus-visible');
      // Who touches needs no focus, and a text field that got it would call up the keys.
      isOfKeyboard = !hasScreenKeys && hasRing;
      isTaken = false;
    },
    cover(isCoveredNow: boolean) {
      isCovered = isCoveredNow;
      if (!latest || !isWanted() || (hasScreenKeys && latest.matches('input, textarea'))) return;
      // Otherwise a browser draws a ring around what was pressed by a mouse, once something was typed since.
      focus(latest, { preventScroll: true, focusVisible: hasRing });
    },
    stop: () => observer.disconnect(),
  };
}
