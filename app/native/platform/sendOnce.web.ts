/** A browser doesn't repeat a call by itself, and the service wouldn't allow it the header. */
export const sendOnce = {};
