/** The outcomes that a staff member can report. */
export enum AssignmentResolutionState {
  Complete = 0,
  Incomplete = 1,
  Reject = 2,
}
