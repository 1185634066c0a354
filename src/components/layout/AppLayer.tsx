import { type ReactNode, type RefObject, useEffect, useId, useRef, useState } from 'react';
import { Keyboard, useWindowDimensions, View } from 'react-native';
import { Portal, PortalHost, PortalProvider, usePortal } from 'react-native-teleport';
import { createRequiredContext } from '#/hooks/createRequiredContext';
import { useIsInSight } from '#/hooks/useIsInSight';
import { useValueRef } from '#/hooks/useValueRef';
import { ForgetLists } from './ForgetLists';
import { interceptBackRequests, keepPressesInside } from './layerEvents';
import { moveFocusInto, useReturningFocus } from './layerFocus';

/** From the bottom up. Toasts are rendered above all of them. */
const layers = ['drawers', 'overlays', 'pickers'] as const;

type LayerName = (typeof layers)[number];

type Entry = {
  id: string;
  name: LayerName;
  open: boolean;
  onBackRequest: RefObject<(() => void) | undefined>;
};

type Value = {
  /** Something lies above the navigator. */
  isAppCovered: boolean;
  /** The open entries that lie under another one. */
  coveredIds: readonly string[];
  put(entry: Entry): void;
  remove(id: string): void;
};

const [Provider, useAppLayers] = createRequiredContext<Value>('AppLayersProvider is not mounted.');

const fill = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;

/** Out of reach for screen readers and, in the browser, for the keyboard. */
export const unreachable = { 'aria-hidden': true, inert: true };

/** Renders everything that lies above the navigator, which is among its children. */
export function AppLayersProvider({ children }: { children: ReactNode }) {
  return (
    <PortalProvider>
      <Layers>{children}</Layers>
    </PortalProvider>
  );
}

function Layers({ children }: { children: ReactNode }) {
  const { isHostAvailable } = usePortal(layers[0]);
  // In the order in which they were rendered, so that the last of a layer is its topmost.
  const [entries, setEntries] = useState<ReadonlyMap<string, Entry>>(new Map());

  const openEntries = layers.flatMap((name) =>
    [...entries.values()].filter((entry) => entry.open && entry.name === name),
  );
  const topRef = useValueRef(openEntries.at(-1));
  const openCount = openEntries.length;

  useEffect(() => {
    if (openCount) return interceptBackRequests(() => topRef.current?.onBackRequest.current?.(), openCount);
  }, [openCount]);

  const [put] = useState(
    () => (entry: Entry) => setEntries((entries) => new Map(entries).set(entry.id, entry)),
  );
  const [remove] = useState(
    () => (id: string) => setEntries((entries) => new Map([...entries].filter(([key]) => key !== id))),
  );

  // Without a host a layer is rendered where it is written, and what it covers may be around it.
  const coveredIds = isHostAvailable ? openEntries.slice(0, -1).map((entry) => entry.id) : [];
  const isAppCovered = openCount > 0 && isHostAvailable;
  const returningFocus = useReturningFocus(isAppCovered);

  return (
    <Provider value={{ isAppCovered, coveredIds, put, remove }}>
      <View collapsable={false} style={{ flex: 1 }} {...returningFocus} {...(isAppCovered && unreachable)}>
        {children}
      </View>
      {layers.map((name) => (
        <PortalHost key={name} name={name} style={fill} />
      ))}
    </Provider>
  );
}

export const useIsAppCovered = () => useAppLayers().isAppCovered;

type Props = {
  name: LayerName;
  /** False for what is only moving out of sight: it still takes touches, and does nothing with them. */
  open?: boolean;
  /** The system asks to go back while this lies on top. Without a handler nothing happens. */
  onBackRequest?(): void;
  children: ReactNode;
};

/**
 * Renders its children over the whole window, above the navigator, for as long as it is mounted. They keep
 * the contexts of the place where they are written. They make way for a screen that opens above their own.
 */
export function AppLayer({ name, open: isWanted = true, onBackRequest, children }: Props) {
  const isInSight = useIsInSight();
  const open = isWanted && isInSight;
  const id = useId();
  const { coveredIds, put, remove } = useAppLayers();
  const backRequestRef = useValueRef(onBackRequest);

  useEffect(() => put({ id, name, open, onBackRequest: backRequestRef }), [open]);
  useEffect(() => () => remove(id), []);

  useEffect(() => {
    // It belongs to a field that lies underneath now, and would cover what opens.
    if (open && Keyboard.isVisible()) Keyboard.dismiss();
  }, [open]);

  const viewRef = useRef<View>(null);
  useEffect(() => {
    if (!open) return;
    // The layer's content is in its place only after this has run.
    const timer = setTimeout(() => moveFocusInto(viewRef.current));
    return () => clearTimeout(timer);
  }, [open]);

  const isReachable = open && !coveredIds.includes(id);
  const returningFocus = useReturningFocus(!isReachable);

  // On phones the layer learns its size from the system only after it was rendered once.
  const { width, height } = useWindowDimensions();
  const smallestSize = { minWidth: width, minHeight: height };

  return (
    <Portal hostName={name}>
      <View
        ref={viewRef}
        style={[
          fill,
          smallestSize,
          { display: isInSight ? 'flex' : 'none', pointerEvents: open ? 'auto' : 'box-only' },
        ]}
        {...keepPressesInside}
        {...returningFocus}
        {...(!isReachable && unreachable)}
      >
        <ForgetLists>{children}</ForgetLists>
      </View>
    </Portal>
  );
}
