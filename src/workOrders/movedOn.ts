/** What the user chose last came too late: an earlier choice, or somebody else's, holds. */
export const movedOnText = 'This work order has moved on meanwhile. Your latest choices were not sent.';
