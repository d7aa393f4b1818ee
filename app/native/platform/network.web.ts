import {device} from './recorder';

const online = () => (device.online === undefined ? navigator.onLine : device.online);

/** Whether the device is connected; null when it can't tell. */
export const isOnline = async (): Promise<boolean | null> => online();

/** Tells the state at once and each change. */
export function onNetwork(listener: (online: boolean | null) => void): () => void {
  const tell = () => listener(online());
  const first = setTimeout(tell);
  window.addEventListener('online', tell);
  window.addEventListener('offline', tell);
  return () => {
    clearTimeout(first);
    window.removeEventListener('online', tell);
    window.removeEventListener('offline', tell);
  };
}

/** Looks again, whatever the device knew. */
export const refreshNetwork = isOnline;
