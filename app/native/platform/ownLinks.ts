export type LinkListener = (url: string, isFromPage?: boolean) => void;

const listeners = new Set<LinkListener>();
let waiting: Parameters<LinkListener>[] = [];

/** Hands the app one of its own links: late, as the system does, and not before somebody listens. */
export const deliver = (...link: Parameters<LinkListener>) =>
  setTimeout(() => {
    if (!listeners.size) waiting.push(link);
    for (const listener of listeners) listener(...link);
  });

/** The same for a link that a page inside the app has sent, which the app trusts less. */
export const deliverFromPage = (url: string) => deliver(url, true);

export function onOwnLink(listener: LinkListener) {
  listeners.add(listener);
  for (const link of waiting) deliver(...link);
  waiting = [];
  return () => {
    listeners.delete(listener);
  };
}
