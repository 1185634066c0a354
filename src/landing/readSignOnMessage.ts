/** How a single sign-on ended. */
export type SignOnResult = { token: string } | 'wrong app';

/** Reads the message of the page that ends a sign-on: "TokenResponse: " and JSON without blanks. */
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
