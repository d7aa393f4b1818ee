type State = {type: string; isConnected: boolean};

// Android reports an unknown network and no connection until it has checked.
let latest: State = {type: 'unknown', isConnected: false};
const listeners = new Set<(state: State) => void>();

export const fetch = async () => latest;
export const refresh = fetch;

export function addEventListener(listener: (state: State) => void) {
  listeners.add(listener);
  fetch().then(listener);
  return () => listeners.delete(listener);
}

/** Changes the phone's network. */
export function change(type: 'none' | 'wifi') {
  latest = {type, isConnected: type !== 'none'};
  for (const listener of listeners) listener(latest);
}
