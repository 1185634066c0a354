/** Nobody was asked whom the user chose. */
export const movedOnText = 'This work order has moved on meanwhile. Your latest choices were not sent.';
