/** Whether the person has asked the device for less movement. */
export const isMotionReduced = () =>
  globalThis.matchMedia?.('(prefers-reduced-motion: reduce)').matches ?? false;
