type Assignment<User> = { outcome: string | null; assignedUser: User };

/** Those who still have the work to do. */
export const getAssignedUsers = <User>(assignments: readonly Assignment<User>[]): User[] =>
  assignments.filter(({ outcome }) => !outcome).map(({ assignedUser }) => assignedUser);
