import { followSteps } from '#/platform/browserHistory.web';

const pressEscape = () => document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));

/** Lets the browser's Back close the sheet that is open, which knows the Escape key only. Returns what ends that. */
export const closeSheetOnBack = (): (() => void) => followSteps({ count: () => 1, goBack: pressEscape });
