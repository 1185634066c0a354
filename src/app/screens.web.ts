import { type ComponentType, lazy } from 'react';

type Screens = Record<string, ComponentType>;

const load = async () => (await import('./allScreens')) as unknown as Screens;

/** In the browser they come in a file of their own, which a signed-in start doesn't wait for. */
export const screens = new Proxy<Screens>(
  {},
  {
    get(screens, name: string) {
      screens[name] ??= lazy(async () => ({ default: (await load())[name]! }));
      return screens[name];
    },
  },
);
