/** Something with steps that the user can go back, such as the open screens. */
type Steps = { count(): number; goBack(): void };

/**
 * In a wide window, the app runs in a frame. The entries then belong to the page around it, because a frame's
 * own entries are useless after a reload.
 */
const page = window.frameElement ? window.parent : window;

/** Returns the position of a history entry among the entries that the page has added. */
const readPlace = (state: { place?: number } | null): number => state?.place ?? 0;

/** From bottom to top. The last item that has steps handles the next Back. */
const allSteps: Steps[] = [];

let place = readPlace(page.history.state);

/** The highest position that is known to have an entry. */
let lastPlace = place;

/** Browsers skip history entries that a page adds before the user has pressed anything. */
let isPressed = false;

const countSteps = () => allSteps.reduce((sum, steps) => sum + steps.count(), 0);

/**
 * Adds a history entry for each step that the user can go back. If the app closes something by itself, the
 * entries that are left over are used for the next steps.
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

/** Lets the browser's Back go through these steps, until the returned function is called. */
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
// These listeners run before the page's own, because those may open something.
window.addEventListener('click', notePress, true);
window.addEventListener('keydown', notePress, true);

/** Goes back as many steps as the browser did. A browser can skip several entries at once. */
async function goBack(times: number): Promise<void> {
  for (let left = times; left > 0 && countSteps() > 0; left--) {
    allSteps.findLast((steps) => steps.count() > 0)?.goBack();
    // A layer disappears only with the next render.
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  // Something may stay open, such as a layer that needs an answer. It must handle the next Back too, so the
  // browser returns to its entry.
  const missing = Math.min(countSteps(), lastPlace) - place;
  if (missing <= 0) return;
  place += missing;
  page.history.go(missing);
}

page.addEventListener('popstate', ({ state }) => {
  const times = place - readPlace(state);
  place = readPlace(state);
  lastPlace = Math.max(lastPlace, place);
  // The browser's Forward restores nothing.
  if (times <= 0) return;
  isPressed = false;
  if (countSteps() > 0) goBack(times);
  else page.history.back();
});
