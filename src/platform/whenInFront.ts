import { AppState } from 'react-native';

/**
 * Runs a task at once. If the user has left the app, the task waits for their return. Returns a function that cancels
 * the task.
 */
export function whenInFront(task: () => void): () => void {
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
