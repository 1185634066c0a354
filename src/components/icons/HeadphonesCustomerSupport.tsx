/*
 * Joins two matching ear cups with a semicircular band of radius 7, and curves a microphone arm
 * from the right cup.
 */
import { createIcon } from './createIcon';

export const HeadphonesCustomerSupport = createIcon('HeadphonesCustomerSupport', {
  lines:
    'M5 12.5V11a7 7 0 0 1 14 0v1.5M18.9 18v0.5a2.5 2.5 0 0 1-2.5 2.5H13M4.75 12.5h0.75a1.5 1.5 0 0 1 1.5 1.5v2.5a1.5 1.5 0 0 1-1.5 1.5h-0.75a1.5 1.5 0 0 1-1.5-1.5v-2.5a1.5 1.5 0 0 1 1.5-1.5ZM18.5 12.5h0.75a1.5 1.5 0 0 1 1.5 1.5v2.5a1.5 1.5 0 0 1-1.5 1.5h-0.75a1.5 1.5 0 0 1-1.5-1.5v-2.5a1.5 1.5 0 0 1 1.5-1.5Z',
});
