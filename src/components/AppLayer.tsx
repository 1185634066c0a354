import { type ReactNode, type RefObject, useEffect, useId, useState } from 'react';
import { View } from 'react-native';
import { Portal, PortalHost, PortalProvider, usePortal } from 'react-native-teleport';
import { createRequiredContext } from '#/platform/createRequiredContext';
import { useValueRef } from '#/platform/useValueRef';
import { interceptBackRequests, keepPressesInside } from './layerEvents';

/** From the bottom up. Toasts are drawn above all of them. */
const layers = ['drawers', 'overlays', 'pickers'] as const;

type LayerName = (typeof layers)[number];

type Entry = {
  id: string;
  name: LayerName;
  open: boolean;
  onBackRequest: RefObject<(() => void) | undefined>;
};

type Value = {
  /** The open entry that lies above all others. */
  top: Entry | undefined;
  put(entry: Entry): void;
  remove(id: string): void;
};

const [Provider, useAppLayers] = createRequiredContext<Value>('AppLayersProvider is not mounted.');

const fill = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;

/** Out of reach for screen readers and, in the browser, for the keyboard. */
const unreachable = { 'aria-hidden': true, inert: true };

/** Draws everything that lies above the navigator, which is among its children. */
export function AppLayersProvider({ children }: { children: ReactNode }) {
  return (
    <PortalProvider>
      <Layers>{children}</Layers>
    </PortalProvider>
  );
}

function Layers({ children }: { children: ReactNode }) {
  const { isHostAvailable } = usePortal(layers[0]);
  // In the order in which they were drawn, so that the last of a layer is its topmost.
  const [entries, setEntries] = useState<ReadonlyMap<string, Entry>>(new Map());

  const top = layers
    .flatMap((name) => [...entries.values()].filter((entry) => entry.open && entry.name === name))
    .at(-1);
  const topRef = useValueRef(top);
  const covered = top !== undefined;

  useEffect(() => {
    if (covered) return interceptBackRequests(() => topRef.current?.onBackRequest.current?.());
  }, [covered]);

  const [put] = useState(
    () => (entry: Entry) => setEntries((entries) => new Map(entries).set(entry.id, entry)),
  );
  const [remove] = useState(
    () => (id: string) => setEntries((entries) => new Map([...entries].filter(([key]) => key !== id))),
  );

  return (
    <Provider value={{ top, put, remove }}>
      {/* Without a host the layers are drawn among the children, and hiding those would hide them too. */}
      <View style={{ flex: 1 }} {...(covered && isHostAvailable && unreachable)}>
        {children}
      </View>
      {layers.map((name) => (
        <PortalHost key={name} name={name} style={fill} />
      ))}
    </Provider>
  );
}

type Props = {
  name: LayerName;
  /** False for what is only moving out of sight: it still takes touches, and does nothing with them. */
  open?: boolean;
  /** The system asks to go back while this lies on top. Without a handler nothing happens. */
  onBackRequest?(): void;
  children: ReactNode;
};

/**
 * Draws its children over the whole window, above the navigator, for as long as it is mounted. They keep
 * the contexts of the place where they are written.
 */
export function AppLayer({ name, open = true, onBackRequest, children }: Props) {
  const id = useId();
  const { top, put, remove } = useAppLayers();
  const backRequestRef = useValueRef(onBackRequest);

  useEffect(() => put({ id, name, open, onBackRequest: backRequestRef }), [open]);
  useEffect(() => () => remove(id), []);

  const covered = open && top !== undefined && top.id !== id;
  return (
    <Portal hostName={name}>
      <View
        style={[fill, { pointerEvents: open ? 'auto' : 'box-only' }]}
        {...keepPressesInside}
        {...(covered && unreachable)}
      >
        {children}
      </View>
    </Portal>
  );
}
