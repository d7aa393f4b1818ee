const listeners = new Set<(url: string) => void>();
let waiting: string[] = [];

/** Hands the app one of its own links: late, as the system does, and not before somebody listens. */
export const deliver = (url: string) =>
  setTimeout(() => {
    if (!listeners.size) waiting.push(url);
    for (const listener of listeners) listener(url);
  });

export function onOwnLink(listener: (url: string) => void) {
  listeners.add(listener);
  for (const url of waiting) deliver(url);
  waiting = [];
  return () => {
    listeners.delete(listener);
  };
}
