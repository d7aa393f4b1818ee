/** A short, medium knock under the finger. */
export const knock = () => {};
