import { useFocusEffect } from '@react-navigation/native';
import {
  createContext,
  type Dispatch,
  type ReactNode,
  type RefObject,
  type SetStateAction,
  useContext,
  useEffect,
  useRef,
  useState,
} from 'react';
import type { ScrollView } from 'react-native';
import type { Asked } from '#/graphql/refetchActive';
import { askUntilAnswered } from '#/graphql/unanswered';
import { useValueRef } from '#/hooks/useValueRef';
import { putInFront } from './screenInFront';

/** What the accessor of a query returns. */
export type QueryResult = {
  refetch(): Promise<unknown>;
  observable?: Asked<unknown> & { options: { fetchPolicy?: string } };
};

/** A query that is skipped for now stays so. */
export const isAsked = ({ observable }: QueryResult) => observable?.options.fetchPolicy !== 'standby';

type Header = { id: number; yRef: RefObject<number> };

type ScreenContext = {
  /** The screen's one scrolling container. */
  scrollViewRef: RefObject<ScrollView | null>;
  /** How far it is scrolled. */
  scrolledRef: RefObject<number>;
  addScrollListener(listener: (y: number) => void): number;
  removeScrollListener(id: number): void;
  onScroll(y: number): void;
  /** The content of the container has changed its size, so things in it may lie elsewhere. */
  addContentListener(listener: () => void): number;
  removeContentListener(id: number): void;
  onContentSizeChange(): void;
  /** The small title in the navigation bar. */
  title: ReactNode;
  /** Returns the title's id. Who set it clears it only while it is still the same. */
  setTitle(title: ReactNode): number;
  titleIdRef: RefObject<number>;
  titleIcon: ReactNode;
  setTitleIcon(icon: ReactNode): number;
  titleIconIdRef: RefObject<number>;
  /** The headers that stick to the top of the container, and where each lies in its content. */
  headers: readonly Header[];
  registerHeader(yRef: RefObject<number>): number;
  deregisterHeader(id: number): void;
  queryResultsToRefresh: readonly QueryResult[];
  /** Whether what the screen holds is being sent. */
  isSendingRef: RefObject<boolean>;
};

type OtherQueryResults = {
  /** Those that the parts of the screen have registered. */
  setOtherQueryResultsToRefresh: Dispatch<SetStateAction<readonly QueryResult[]>>;
};

const Context = createContext<(ScreenContext & OtherQueryResults) | undefined>(undefined);

/** Listeners are kept outside of what is rendered: scrolling renders nothing anew. */
function createListeners<Value>() {
  const listeners = new Map<number, (value: Value) => void>();
  let count = 0;
  return {
    add(listener: (value: Value) => void): number {
      count += 1;
      listeners.set(count, listener);
      return count;
    },
    remove(id: number): void {
      listeners.delete(id);
    },
    notify(value: Value): void {
      for (const listener of listeners.values()) listener(value);
    },
  };
}

/** Content that whoever set it last owns. */
function useOwnedContent() {
  const [content, setContent] = useState<ReactNode>(null);
  const [{ idRef, set }] = useState(() => {
    const idRef = { current: 0 };
    let latest: ReactNode = null;
    const set = (next: ReactNode): number => {
      if (next !== latest) {
        latest = next;
        idRef.current += 1;
        setContent(next);
      }
      return idRef.current;
    };
    return { idRef, set };
  });
  return { content, idRef, set };
}

function useHeaders() {
  const [headers, setHeaders] = useState<readonly Header[]>([]);
  const [actions] = useState(() => {
    let count = 0;
    return {
      register(yRef: RefObject<number>): number {
        const id = count;
        count += 1;
        setHeaders((headers) => [...headers, { id, yRef }]);
        return id;
      },
      deregister(id: number): void {
        setHeaders((headers) => headers.filter((header) => header.id !== id));
      },
    };
  });
  return { headers, ...actions };
}

type Props = { queryResultsToRefresh: readonly QueryResult[]; children: ReactNode };

/** Where the parts of one screen meet: its container, its titles and headers, and the queries it refreshes. */
export function ScreenProvider({ queryResultsToRefresh, children }: Props) {
  const scrollViewRef = useRef<ScrollView>(null);
  const scrolledRef = useRef(0);
  const [scrollListeners] = useState(() => createListeners<number>());
  const [contentListeners] = useState(() => createListeners<void>());
  const title = useOwnedContent();
  const titleIcon = useOwnedContent();
  const { headers, register, deregister } = useHeaders();
  const [otherResults, setOtherQueryResultsToRefresh] = useState<readonly QueryResult[]>([]);

  const allResults = [...queryResultsToRefresh, ...otherResults];
  const resultsRef = useValueRef(allResults);

  const isSendingRef = useRef(false);

  const [gainFocus] = useState(() => () => {
    const getAsked = () => resultsRef.current.filter(isAsked);
    // A failure shows where the query's own result is rendered.
    for (const result of getAsked()) result.refetch().catch(() => {});
    const stopAsking = askUntilAnswered(getAsked);
    const leaveFront = putInFront({
      getQueries: () => getAsked().flatMap(({ observable }) => observable ?? []),
      isSending: () => isSendingRef.current,
    });
    return () => {
      stopAsking();
      leaveFront();
    };
  });
  useFocusEffect(gainFocus);

  return (
    <Context.Provider
      value={{
        scrollViewRef,
        scrolledRef,
        addScrollListener: scrollListeners.add,
        removeScrollListener: scrollListeners.remove,
        onScroll: (y) => {
          scrolledRef.current = y;
          scrollListeners.notify(y);
        },
        addContentListener: contentListeners.add,
        removeContentListener: contentListeners.remove,
        onContentSizeChange: contentListeners.notify,
        title: title.content,
        setTitle: title.set,
        titleIdRef: title.idRef,
        titleIcon: titleIcon.content,
        setTitleIcon: titleIcon.set,
        titleIconIdRef: titleIcon.idRef,
        headers,
        registerHeader: register,
        deregisterHeader: deregister,
        queryResultsToRefresh: allResults,
        isSendingRef,
        setOtherQueryResultsToRefresh,
      }}
    >
      {children}
    </Context.Provider>
  );
}

/** The screen that the caller is on, if any. */
export const useSurroundingScreen = (): ScreenContext | undefined => useContext(Context);

export function useBaseScreen(): ScreenContext {
  const context = useSurroundingScreen();
  if (!context) throw new Error('ScreenProvider is not mounted.');
  return context;
}

/**
 * Has the screen refetch a query at once, on every focus and on pull-to-refresh, for as long as the caller is
 * mounted. Outside a screen frame it does nothing.
 */
export function useBaseQueryResultToRefresh(result: QueryResult): void {
  const setResults = useContext(Context)?.setOtherQueryResultsToRefresh;

  useEffect(() => {
    if (!setResults) return;
    setResults((results) => [...results, result]);
    // The screen gained focus before it had this part. A first request that is on its way isn't sent twice.
    if (isAsked(result)) result.refetch().catch(() => {});
    return () => setResults((results) => results.filter((other) => other !== result));
    // New data is no reason to register anew: every screen part that reads the context would be rendered again.
  }, [result.refetch]);
}

/** Tells the frame that the form on it is being sent, or no longer. */
export function useSendingForm(isSending: boolean): void {
  const isSendingRef = useContext(Context)?.isSendingRef;
  useEffect(() => {
    if (!isSendingRef) return;
    isSendingRef.current = isSending;
    return () => {
      isSendingRef.current = false;
    };
  }, [isSending]);
}
