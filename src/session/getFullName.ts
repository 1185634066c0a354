type Named = { firstName?: string | null; lastName?: string | null };

export const getFullName = (user: Named | null | undefined): string =>
  user ? [user.firstName, user.lastName].filter(Boolean).join(' ') : '???';
