import { randomUUID } from 'node:crypto';
import { findUserByName, getToken } from '../signIn';
import { type Call, type Routes, readForm } from './routes';
import { createPage } from './signOnPage';

type Refusal = {
  /** An error message for the user name field. */
  detail?: string;
  /** Any other error message. */
  error?: { message: string };
  code?: 'login_info_error' | 'account_locked';
  /** The account belongs to the companion app. */
  wrongApp?: true;
};

const refuse = (refusal: Refusal) => Response.json(refusal, { status: 400 });

async function logIn({ request, records, fault }: Call) {
  if (fault?.ok === false) return Response.json({ isSuccess: false });
  const { username, password } = await readForm(request);
  const user = findUserByName(records, String(username));
  if (!user?.isActive || user.password !== password) return refuse({ code: 'login_info_error' });

  switch (user.signIn) {
    case 'otherApp':
      return refuse({ wrongApp: true, detail: 'This account belongs to the partner app.' });
    case 'locked':
      return refuse({ code: 'account_locked', detail: 'This account is locked. Contact Tavo to unlock it.' });
    case 'singleSignOn':
      return refuse({ code: 'login_info_error', detail: 'Your organization signs in with SSO.' });
    case 'password':
      return Response.json({ isSuccess: true, token: getToken(user), canImpersonate: user.canImpersonate });
  }
}

/** The local service sends no mail. */
async function resetPassword({ request, records }: Call) {
  const user = findUserByName(records, String((await request.json()).username));
  if (!user) return refuse({ detail: 'There is no user with this name.' });
  if (user.signIn === 'singleSignOn')
    return refuse({ error: { message: 'Your organization manages your password. Ask them to reset it.' } });
  return new Response('OK');
}

/** Routes for signing in with a password, and through single sign-on. */
export function createSignInRoutes(): Routes {
  /** User names by ticket. A ticket continues a single sign-on, and works only once. */
  const tickets = new Map<string, string>();

  const issueTicket = (username: string) => {
    const ticket = randomUUID();
    tickets.set(ticket, username);
    return ticket;
  };

  const redeemTicket = ({ url, records }: Call, parameter: string) => {
    const ticket = url.searchParams.get(parameter) ?? '';
    const username = tickets.get(ticket);
    tickets.delete(ticket);
    return username === undefined ? undefined : findUserByName(records, username);
  };

  return {
    'POST /users/facility-manager/login/': logIn,
    'POST /api/client/request-password-reset/': resetPassword,

    'POST /api/saml/login/': async ({ request, records }) => {
      const user = findUserByName(records, String((await request.json()).username));
      if (user?.signIn !== 'singleSignOn' && user?.signIn !== 'otherApp') {
        return refuse({ detail: 'No organization that uses SSO has a user with this name.' });
      }
      return Response.json({ token: issueTicket(user.username) });
    },

    // This page stands in for the identity provider, which would ask for a password.
    'GET /api/sso/sp/': (call) => {
      const user = redeemTicket(call, 'token');
      if (!user) return createPage({ text: 'This link has been used. Go back and start again.' });
      return createPage({
        text: `${user.firstName} ${user.lastName} signs in to Tavo.`,
        link: { label: 'Continue', address: `/facility-app-sso?ticket=${issueTicket(user.username)}` },
      });
    },

    // This page stands in for the web app's page, which posts the result to the app around it.
    'GET /facility-app-sso': (call) => {
      const user = redeemTicket(call, 'ticket');
      if (!user) return createPage({ text: 'Nobody is signed in here.' });
      const result = user.signIn === 'otherApp' ? { wrongApp: true } : { token: getToken(user) };
      return createPage({
        text: 'You can go back to the app.',
        message: `TokenResponse: ${JSON.stringify(result)}`,
      });
    },
  };
}
