import { settings } from '#/settings';

/** Whether a user name or an e-mail address, exactly as typed, belongs to the service's own staff. */
export const isStaff = (name: string | null | undefined): boolean =>
  Boolean(name?.endsWith(`@${settings.staffDomain}`));
