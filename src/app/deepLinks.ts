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

/** The path of a link to the service's web app; nothing for any other link. */
export function getLinkedPath(url: string): string | undefined {
  const prefix = prefixes.find((candidate) => url.startsWith(`${candidate}/`));
  return prefix && url.slice(prefix.length);
}

const knownPaths = [
  /^\/[^/]+\/work-orders\/new(?![^/?#])/,
  /^\/[^/]+\/work-orders\/[^/?#]+\/quotes(?![^/?#])/,
  /^\/[^/]+\/work-orders\/[^/?#]+/,
];

/** The part of a path that names a screen of this app. */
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

/** The route of the signed-in stack that such a part leads to, if it leads to one. */
export function getLinkedRoute(path: string): LinkedRoute | undefined {
  const route = getStateFromPath(path, { screens })?.routes.at(-1);
  return route && toLinkedRoute(route as PartialRoute<Route<string, object>>);
}

/** Names a work order's page, another of its screens, or an organization's request at whichever step. */
function getShown(route: OpenRoute): string {
  const { workOrderId, clientId } = (route.params ?? {}) as { workOrderId?: string; clientId?: string };
  if (route.name === 'NewRequest') return [route.name, clientId].join('/');
  return [route.name, workOrderId, getFocusedRouteNameFromRoute(route) ?? 'WorkOrder'].join('/');
}

/** Whether an open route shows already what a link leads to. */
export const isShownBy = (open: OpenRoute, link: LinkedRoute): boolean => getShown(open) === getShown(link);
