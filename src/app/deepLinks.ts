import {
  getFocusedRouteNameFromRoute,
  getStateFromPath,
  type PartialRoute,
  type PathConfigMap,
  type Route,
} from '@react-navigation/native';
import { pageOrigin } from '#/platform/pageOrigin';
import { settings } from '#/settings';
import type { AppRoutes } from './AppStack';
import { galleryLinks } from './gallery';

const { staging, sales, production } = settings.webAppPrefixes;
const prefixes = [staging, sales, production, pageOrigin].filter(Boolean);

const screens: PathConfigMap<AppRoutes> = {
  NewRequest: ':clientId/work-orders/new',
  WorkOrderStack: {
    path: ':clientId/work-orders/:workOrderId',
    screens: { Quotes: { path: ':clientId/work-orders/:workOrderId/quotes', exact: true } },
  },
  ...galleryLinks,
};

/** Returns the path of a link to the service's web app, and undefined for any other link. */
export function getLinkedPath(url: string): string | undefined {
  const prefix = prefixes.find((candidate) => url.startsWith(`${candidate}/`));
  return prefix && url.slice(prefix.length);
}

const knownPaths = [
  /^\/[^/]+\/work-orders\/new(?![^/?#])/,
  /^\/[^/]+\/work-orders\/[^/?#]+\/quotes(?![^/?#])/,
  /^\/[^/]+\/work-orders\/[^/?#]+/,
];

/** Returns the part of a path that leads to a screen of this app. */
export function getPathFromUrl(path: string): string {
  for (const pattern of knownPaths) {
    const match = pattern.exec(path);
    if (match) return match[0];
  }
  console.debug('No path matched url', path);
  return path;
}

type LinkedRoute = { name: string; params?: object };

type OpenRoute = LinkedRoute & Parameters<typeof getFocusedRouteNameFromRoute>[0];

const toLinkedRoute = ({ name, params, state }: PartialRoute<Route<string, object>>): LinkedRoute => {
  const inner = state?.routes.at(-1);
  if (!inner) return { name, params };
  const { name: screen, params: innerParams } = toLinkedRoute(inner as PartialRoute<Route<string, object>>);
  return { name, params: { ...params, screen, params: innerParams } };
};

/** Returns the route of `AppStack` for this part of a path, if there is one. */
export function getLinkedRoute(path: string): LinkedRoute | undefined {
  const route = getStateFromPath(path, { screens })?.routes.at(-1);
  return route && toLinkedRoute(route as PartialRoute<Route<string, object>>);
}

/** Returns a key for what a route shows. All steps of an organization's new request have the same key. */
function getShown(route: OpenRoute): string {
  const { workOrderId, clientId } = (route.params ?? {}) as { workOrderId?: string; clientId?: string };
  if (route.name === 'NewRequest') return [route.name, clientId].join('/');
  return [route.name, workOrderId, getFocusedRouteNameFromRoute(route) ?? 'WorkOrder'].join('/');
}

/** Returns whether an open route already shows what a link leads to. */
export const isShownBy = (open: OpenRoute, link: LinkedRoute): boolean => getShown(open) === getShown(link);
