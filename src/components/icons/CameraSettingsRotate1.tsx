import { createIcon } from './createIcon';

export const CameraSettingsRotate1 = createIcon('CameraSettingsRotate1', {
  lines:
    'M3.2 10A9 9 0 0 1 19.5 7M20.25 3.25V7H16.5M20.8 14A9 9 0 0 1 4.5 17M3.75 20.75V17H7.5M9 9.5h1l0.75-1.25h2.5L14 9.5h1a1 1 0 0 1 1 1v3a1 1 0 0 1-1 1H9a1 1 0 0 1-1-1v-3a1 1 0 0 1 1-1Z',
  solid: 'M12 10.75a1.25 1.25 0 1 0 0 2.5a1.25 1.25 0 0 0 0-2.5Z',
});
