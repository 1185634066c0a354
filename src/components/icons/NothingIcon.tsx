import type { Icon } from './createIcon';

/** An empty icon, for things without a picture. */
export const NothingIcon: Icon = Object.assign(() => null, { iconName: 'NothingIcon' });
