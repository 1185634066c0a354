import { settings } from '#/settings';

type UserVariables = { displayName?: string; email?: string; account_type?: string };

/**
 * Session recording: who is recorded, and the marks that tell it what of a view it may show.
 * Spread the marks over a view: `<View {...recording.unmask}>`.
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
