/** Something that can be gone back step by step, as the open screens can. */
type Steps = { count(): number; goBack(): void };

/** In a wide window the app runs in a frame, whose own entries would be of no use after a reload. */
const page = window.frameElement ? window.parent : window;

/** Where the page's entry of the browser's history stands among those that the page has added. */
const readPlace = (state: { place?: number } | null): number => state?.place ?? 0;

/** From the bottom up: the last one that has any steps takes the next Back. */
const allSteps: Steps[] = [];

let place = readPlace(page.history.state);

/** The last place that is known to have an entry. */
let lastPlace = place;

/** Browsers pass over what a page adds to their history before anybody has pressed something there. */
let isPressed = false;

const countSteps = () => allSteps.reduce((sum, steps) => sum + steps.count(), 0);

/**
 * Gives the history an entry for each step that can be gone back. Entries that are left over when the app closes
 * something by itself serve the next steps.
 */
export function addEntries(): void {
  if (!isPressed) return;
  const wanted = countSteps();
  while (place < wanted) {
    place += 1;
    lastPlace = place;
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

/** Goes back as often as the browser did, which can skip several entries at once. */
async function goBack(times: number): Promise<void> {
  for (let left = times; left > 0 && countSteps() > 0; left--) {
    allSteps.findLast((steps) => steps.count() > 0)?.goBack();
    // A layer is gone only once it was rendered anew.
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  // What stayed open, as a layer that waits for an answer does, takes the next Back too: its entry is still there.
  const missing = Math.min(countSteps(), lastPlace) - place;
  if (missing <= 0) return;
  place += missing;
  page.history.go(missing);
}

page.addEventListener('popstate', ({ state }) => {
  const times = place - readPlace(state);
  place = readPlace(state);
  lastPlace = Math.max(lastPlace, place);
  // Forward restores nothing.
  if (times <= 0) return;
  isPressed = false;
  if (countSteps() > 0) goBack(times);
  else page.history.back();
});
