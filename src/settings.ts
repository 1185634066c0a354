import Constants from 'expo-constants';
import type { Settings } from '../app.config';

/** The settings of this build. docs/settings.md explains them. */
export const settings = Constants.expoConfig?.extra as Settings;

export const appName = 'TavoFMv2';
export const appVersion = Constants.expoConfig?.version ?? '';

export type BuildType = 'release' | 'alpha' | 'debug';

export function getBuildType(): BuildType {
  return settings.buildType as BuildType;
}
