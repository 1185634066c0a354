import { type ComponentType, createElement, lazy, useState } from 'react';

type Screens = Record<string, ComponentType>;

let loaded: Screens | undefined;

export const loadScreens = async () => {
  loaded = (await import('./allScreens')) as unknown as Screens;
  return loaded;
};

function createScreen(name: string): ComponentType {
  const Awaited = lazy(async () => ({ default: (await loadScreens())[name]! }));
  return function Loaded(props) {
    // What is here already shows at once: a lazy screen would begin with a spinner, and keep it for a while.
    const [Screen] = useState(() => loaded?.[name] ?? Awaited);
    return createElement(Screen, props);
  };
}

/** In the browser they come in a file of their own, which a signed-in start doesn't wait for. */
export const screens = new Proxy<Screens>(
  {},
  {
    get(screens, name: string) {
      screens[name] ??= createScreen(name);
      return screens[name];
    },
  },
);
