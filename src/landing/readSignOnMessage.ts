/** Result of a single sign-on. */
export type SignOnResult = { token: string } | 'wrong app';

/** Reads the message from the last page of a single sign-on: "TokenResponse: ", then JSON without spaces. */
export function readSignOnMessage(message: string): SignOnResult | undefined {
  if (!message.includes('TokenResponse:')) return undefined;
  const [, json = ''] = message.split(' ');
  try {
    const { wrongApp, token } = JSON.parse(json) ?? {};
    if (wrongApp === true) return 'wrong app';
    return token && typeof token === 'string' ? { token } : undefined;
  } catch {
    return undefined;
  }
}
