import { followSteps } from '#/platform/browserHistory.web';

const pressEscape = () => document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));

/**
 * Lets the browser's Back button close the open action sheet, which only knows the Escape key. Returns a function that
 * ends this.
 */
export const closeSheetOnBack = (): (() => void) => followSteps({ count: () => 1, goBack: pressEscape });
