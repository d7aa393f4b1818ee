const listeners = new Set<() => void>();

/** A page with `VisibleRows` on it calls this when it scrolls and when its content changes size. */
export function pageMoved() {
  for (const listener of listeners) listener();
}

export function onPageMove(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
