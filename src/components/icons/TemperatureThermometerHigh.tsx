import { createIcon } from './createIcon';

export const TemperatureThermometerHigh = createIcon('TemperatureThermometerHigh', {
  lines:
    'M7.5 13.25V5a2.25 2.25 0 0 1 4.5 0v8.25a4.25 4.25 0 1 1-4.5 0ZM9.75 7v8M15.5 4.5h4.5M15.5 8h3M15.5 11.5h4.5',
  solid: 'M9.75 15a1.75 1.75 0 1 0 0 3.5a1.75 1.75 0 0 0 0-3.5Z',
});
