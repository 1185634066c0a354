import type { LinkingOptions, ParamListBase } from '@react-navigation/native';

const address = window.location.pathname + window.location.search;

/** Has the browser's Back lead to the screen before. The address says how the app was opened, and stays. */
export const browserHistory: LinkingOptions<ParamListBase> = {
  prefixes: [],
  getStateFromPath: () => undefined,
  getPathFromState: () => address,
};
