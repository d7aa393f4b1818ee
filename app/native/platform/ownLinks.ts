export type LinkListener = (url: string, isFromPage?: boolean) => void;

const listeners = new Set<LinkListener>();
let waiting: Parameters<LinkListener>[] = [];

/**
 * Delivers one of the app's own links to its listeners: asynchronously, as the system does, and only once there is a
 * listener.
 */
export const deliver = (...link: Parameters<LinkListener>) =>
  setTimeout(() => {
    if (!listeners.size) waiting.push(link);
    for (const listener of listeners) listener(...link);
  });

/** Delivers a link that a page inside the app has sent, which the app trusts less. */
export const deliverFromPage = (url: string) => deliver(url, true);

/** Forgets the links that wait for a listener: the next person didn't follow them. */
export const dropWaitingLinks = () => {
  waiting = [];
};

export function onOwnLink(listener: LinkListener) {
  listeners.add(listener);
  for (const link of waiting) deliver(...link);
  waiting = [];
  return () => {
    listeners.delete(listener);
  };
}
