import { Linking, Platform } from 'react-native';

export type Place = { lat: number; lng: number; name: string };

export type MapApp = {
  name: string;
  /** Addresses that show whether the app is installed on a phone. */
  schemes: { ios?: string; android?: string };
  getLink(place: Place): string;
};

const googleMaps: MapApp = {
  name: 'Google Maps',
  schemes: { ios: 'comgooglemaps://', android: 'google.navigation:q=0,0' },
  // The installed app opens this web address itself. Without the app, a browser opens it.
  getLink: ({ lat, lng }) => `https://www.google.com/maps/search/?api=1&query=${lat}%2C${lng}`,
};

/** In the order in which they are offered. Only Apple Maps accepts a name for coordinates. */
const apps: readonly MapApp[] = [
  googleMaps,
  {
    name: 'Apple Maps',
    schemes: { ios: 'maps://' },
    getLink: ({ lat, lng, name }) => `https://maps.apple.com/?ll=${lat},${lng}&q=${encodeURIComponent(name)}`,
  },
  {
    name: 'Waze',
    schemes: { ios: 'waze://', android: 'waze://' },
    getLink: ({ lat, lng }) => `https://waze.com/ul?ll=${lat}%2C${lng}`,
  },
];

async function isInstalled({ schemes }: MapApp): Promise<boolean> {
  const scheme = schemes[Platform.OS as keyof MapApp['schemes']];
  return scheme !== undefined && (await Linking.canOpenURL(scheme).catch(() => false));
}

/**
 * Returns the installed apps that can show a place. If there are none, returns Google Maps, which also works
 * in a browser.
 */
export async function getMapApps(): Promise<readonly MapApp[]> {
  const installed = await Promise.all(apps.map(isInstalled));
  const found = apps.filter((_, index) => installed[index]);
  return found.length > 0 ? found : [googleMaps];
}
