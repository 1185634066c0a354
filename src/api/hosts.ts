import { Platform } from 'react-native';
import { pageOrigin } from '#/platform/pageOrigin';
import { type BuildType, settings } from '#/settings';

export const Endpoints = {
  graphQL: '/api/graphql/',
  image: '/api/generate-presigned-work-order-image-post/',
};

/** Android emulators reach the computer on which they run at 10.0.2.2, not at localhost. */
export const reachable = (host: string) =>
  Platform.OS === 'android' ? host.replace(/\/\/(localhost|127\.0\.0\.1)(?=[:/]|$)/, '//10.0.2.2') : host;

const hosts = new Map<string, string>(Object.entries(settings.apiHosts));

/** Returns the API host of an environment. For an unknown one, it's an address to which no request can be sent. */
export function getHostForEnvironment(environment: string): string {
  const host = hosts.get(environment);
  return host === undefined ? 'about:blank' : reachable(host) || pageOrigin;
}

/** Returns the host that knows the minimum version for this type of build. */
export function getVersionCheckHost(build: BuildType): string {
  const environments = { release: 'production', alpha: 'staging', debug: 'local' };
  return getHostForEnvironment(environments[build] ?? 'production');
}
