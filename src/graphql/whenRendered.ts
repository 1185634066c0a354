/** What has come is rendered a moment later. */
export const whenRendered = (): Promise<void> => new Promise((resolve) => setTimeout(resolve));
