import { createIcon } from './createIcon';

export const TemperatureSnowflake = createIcon('TemperatureSnowflake', {
  lines:
    'M12 2.75L12 21.25M9.67 19.41L12 17.36L14.33 19.41M14.33 4.59L12 6.64L9.67 4.59M20.01 7.37L3.99 16.63M4.42 13.69L7.35 14.68L6.75 17.72M19.58 10.31L16.65 9.32L17.25 6.28M20.01 16.62L3.99 7.38M6.75 6.28L7.35 9.32L4.42 10.31M17.25 17.72L16.65 14.68L19.58 13.69',
});
