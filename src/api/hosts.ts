import { Platform } from 'react-native';
import { pageOrigin } from '#/platform/pageOrigin';
import { type BuildType, settings } from '#/settings';

export const Endpoints = {
  graphQL: '/api/graphql/',
  image: '/api/generate-presigned-work-order-image-post/',
};

/** An Android emulator reaches the machine that it runs on under an address of its own. */
export const reachable = (host: string) =>
  Platform.OS === 'android' ? host.replace(/\/\/(localhost|127\.0\.0\.1)(?=[:/]|$)/, '//10.0.2.2') : host;

const hosts = new Map<string, string>(Object.entries(settings.apiHosts));

/** The API host of an environment. An unknown environment gives an address that no request leaves for. */
export function getHostForEnvironment(environment: string): string {
  const host = hosts.get(environment);
  return host === undefined ? 'about:blank' : reachable(host) || pageOrigin;
}

/** The host that knows the oldest version still allowed. */
export function getVersionCheckHost(build: BuildType): string {
  const environments = { release: 'production', alpha: 'staging', debug: 'local' };
  return getHostForEnvironment(environments[build] ?? 'production');
}
