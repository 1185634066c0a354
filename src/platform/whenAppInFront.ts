import { AppState } from 'react-native';

/** Resolves when the user returns to the app. Returns undefined if they haven't left it. */
export const getReturn = (): Promise<void> | undefined =>
  AppState.currentState === 'background' ? new Promise((resolve) => void whenAppInFront(resolve)) : undefined;

/**
 * Runs a task at once. If the user has left the app, the task waits for their return. Returns a function that cancels
 * the task.
 */
export function whenAppInFront(task: () => void): () => void {
  if (AppState.currentState !== 'background') {
    task();
    return () => {};
  }
  const subscription = AppState.addEventListener('change', (state) => {
    if (state !== 'active') return;
    subscription.remove();
    task();
  });
  return () => subscription.remove();
}
