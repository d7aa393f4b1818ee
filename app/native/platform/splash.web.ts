/** Call both once: the first before anything is drawn, the second when the first screen stands. */
export const keepSplash = () => {};
export const hideSplash = () => {};
