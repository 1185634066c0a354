import type { Icon } from './createIcon';

/** For what has no picture. */
export const NothingIcon: Icon = Object.assign(() => null, { iconName: 'NothingIcon' });
