import { reachable } from '#/api/hosts';
import { crashReports } from '#/platform/crashReports';
import { pageOrigin } from '#/platform/pageOrigin';
import { getBuildType, settings } from '#/settings';

const signOnPage = 'facility-app-sso';
const https = 'https://';
const localHost = /^(localhost|127\.0\.0\.1|\[::1\]|(10|172\.(1[6-9]|2\d|3[01])|192\.168)(\.\d+)+)$/;

/**
 * Returns the origin of a developer's own web app, on their machine or in its network. Only this web app may
 * work without encryption.
 */
function getLocalOrigin(): string | undefined {
  const address = settings.singleSignOn.localWebApp || pageOrigin;
  if (getBuildType() !== 'debug' || !address) return undefined;
  const { hostname, origin } = new URL(address);
  return localHost.test(hostname) ? reachable(origin) : undefined;
}

function isWebAppHost(host: string): boolean {
  const { hostPrefix, domain } = settings.singleSignOn;
  const ending = `.${domain}`;
  return (
    host.startsWith(hostPrefix) &&
    host.endsWith(ending) &&
    /^[a-z\d.]*$/.test(host.slice(hostPrefix.length, -ending.length))
  );
}

/**
 * Whether this is the origin of the web app. Only the web app's pages can report who has signed in. Their path isn't
 * checked, because a page can change its own path.
 */
export const isWebApp = (origin: string): boolean =>
  origin === getLocalOrigin() || (origin.startsWith(https) && isWebAppHost(origin.slice(https.length)));

/** Removes the parts of an address that may be secret, such as a token. */
const withoutSecrets = (address: string): string =>
  address.replace(/[?#].*$/s, '').replace(/\/\/[^/]*@/, '//');

/**
 * Returns the address that the web view opens instead of a page of the web app: the page that ends a sign-on.
 * Returns undefined for pages that may load.
 */
export function getReplacement(address: string): string | undefined {
  if (!URL.canParse(address)) {
    // Parsing it would throw an error that contains the address, and with it the token of the sign-on.
    crashReports.captureMessage('Unreadable address in a single sign-on', { url: withoutSecrets(address) });
    return undefined;
  }
  const url = new URL(address);
  if (!isWebApp(url.origin) || address === url.origin || address.includes(signOnPage)) return undefined;
  // On a developer's machine, the service has the same origin as the web app.
  if (url.origin === getLocalOrigin() && url.pathname.startsWith('/api/')) return undefined;
  return `${url.origin}/${signOnPage}`;
}
