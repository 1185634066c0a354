import { settings } from '#/settings';

type UserVariables = { displayName?: string; email?: string; account_type?: string };

/**
 * Session recording: functions that identify the user, and marks for the views that it may or may not show.
 * Spread a mark over a view: `<View {...recording.unmask}>`.
 */
export const recording = {
  unmask: { fsClass: 'fs-unmask' },
  mask: { fsClass: 'fs-mask' },
  exclude: { fsClass: 'fs-exclude' },
  attributes: (attributes: Record<string, string>) => ({ fsAttribute: attributes }),
  identify: (userId: string, variables: UserVariables) => getRecorder()?.identify(userId, variables),
  anonymize: () => getRecorder()?.anonymize(),
};

function getRecorder() {
  if (!settings.sessionRecordingOrg) return;
  return (require('@fullstory/react-native') as typeof import('@fullstory/react-native')).default;
}
