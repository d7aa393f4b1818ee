const listeners = new Set<() => void>();

/** Calls `settle` whenever a finger touches a button, so that its press finds what the screen shows. Returns how to stop that. */
export function onButtonTouch(settle: () => void) {
  listeners.add(settle);
  return () => void listeners.delete(settle);
}

export const tellButtonTouch = () => {
  for (const settle of listeners) settle();
};
