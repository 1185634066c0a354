/** A browser loads the latest scripts with every page. */
export const scriptUpdates = {
  checkOnResume() {},
  installedLabel: (): string | null => null,
};
