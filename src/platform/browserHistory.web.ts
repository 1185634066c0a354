/** Something that can be gone back step by step, as the open screens can. */
type Steps = { count(): number; goBack(): void };

/** In a wide window the app runs in a frame, whose own entries would be of no use after a reload. */
const page = window.frameElement ? window.parent : window;

/** Where the page's entry of the browser's history stands among those that the page has added. */
const readPlace = (state: { place?: number } | null): number => state?.place ?? 0;

/** From the bottom up: the last one that has any steps takes the next Back. */
const allSteps: Steps[] = [];

let place = readPlace(page.history.state);

/** Browsers pass over what a page adds to their history before anybody has pressed something there. */
let isPressed = false;

/**
 * Gives the history an entry for each step that can be gone back. Entries that are left over when the app closes
 * something by itself serve the next steps.
 */
export function addEntries(): void {
  if (!isPressed) return;
  const wanted = allSteps.reduce((sum, steps) => sum + steps.count(), 0);
  while (place < wanted) {
    place += 1;
    page.history.pushState({ place }, '');
  }
}

/** Lets the browser's Back go these steps, until what it returns is called. */
export function followSteps(steps: Steps): () => void {
  allSteps.push(steps);
  addEntries();
  return () => void allSteps.splice(allSteps.indexOf(steps), 1);
}

const notePress = ({ isTrusted }: Event) => {
  if (!isTrusted) return;
  isPressed = true;
  addEntries();
};
// Before the page's own listeners, which may open something.
window.addEventListener('click', notePress, true);
window.addEventListener('keydown', notePress, true);

page.addEventListener('popstate', ({ state }) => {
  const isBack = readPlace(state) < place;
  place = readPlace(state);
  // Forward restores nothing.
  if (!isBack) return;
  isPressed = false;
  const steps = allSteps.findLast((steps) => steps.count() > 0);
  if (steps) steps.goBack();
  else page.history.back();
});
