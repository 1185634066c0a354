import type { phoneMap as PhoneMap } from './phoneMap';

export const phoneMap = null as typeof PhoneMap;
