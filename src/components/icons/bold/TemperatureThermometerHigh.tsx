import { createIcon } from '../createIcon';

export const TemperatureThermometerHigh = createIcon('TemperatureThermometerHigh', {
  solid:
    'M9.5 2A3 3 0 0 0 6.5 5v7.7a5.25 5.25 0 1 0 6 0V5a3 3 0 0 0-3-3ZM16 3.5h4a1 1 0 0 1 1 1v0a1 1 0 0 1-1 1h-4a1 1 0 0 1-1-1v0a1 1 0 0 1 1-1ZM16 7.5h2.5a1 1 0 0 1 1 1v0a1 1 0 0 1-1 1h-2.5a1 1 0 0 1-1-1v0a1 1 0 0 1 1-1ZM16 11.5h4a1 1 0 0 1 1 1v0a1 1 0 0 1-1 1h-4a1 1 0 0 1-1-1v0a1 1 0 0 1 1-1Z',
});
