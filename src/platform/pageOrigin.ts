/** Where the running page came from; a phone app came from nowhere. */
export const pageOrigin = '';
