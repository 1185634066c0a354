type Listener = () => void;

const listeners = new Map<string, Set<Listener>>();

/** Events inside the app. They have a name, but no data. */
export const eventBus = {
  subscribe(event: string, listener: Listener): () => void {
    const subscribers = listeners.get(event) ?? new Set();
    listeners.set(event, subscribers.add(listener));
    return () => subscribers.delete(listener);
  },
  emit(event: string): void {
    for (const listener of [...(listeners.get(event) ?? [])]) listener();
  },
};
