/** What a staff member says of the work that was assigned to them. */
export enum AssignmentResolutionState {
  Complete = 0,
  Incomplete = 1,
  Reject = 2,
}
