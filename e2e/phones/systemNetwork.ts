type State = {type: string; isConnected: boolean};

// Until it has looked, Android calls the network unknown and the phone not connected.
let latest: State = {type: 'unknown', isConnected: false};
const listeners = new Set<(state: State) => void>();

export const fetch = async () => latest;
export const refresh = fetch;

export function addEventListener(listener: (state: State) => void) {
  listeners.add(listener);
  fetch().then(listener);
  return () => listeners.delete(listener);
}

/** The network changes. */
export function change(type: 'none' | 'wifi') {
  latest = {type, isConnected: type !== 'none'};
  for (const listener of listeners) listener(latest);
}
