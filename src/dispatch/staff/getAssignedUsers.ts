type Assignment<User> = { outcome: string | null; assignedUser: User };

/** Returns the users who haven't finished their assignment yet. */
export const getAssignedUsers = <User>(assignments: readonly Assignment<User>[]): User[] =>
  assignments.filter(({ outcome }) => !outcome).map(({ assignedUser }) => assignedUser);
