import NetInfo from '@react-native-community/netinfo';

/** Whether the device is connected; null when it can't tell. */
export const isOnline = async (): Promise<boolean | null> => (await NetInfo.fetch()).isConnected;

/** Tells the state at once and each change. */
export const onNetwork = (listener: (online: boolean | null) => void): (() => void) =>
  NetInfo.addEventListener(state => listener(state.isConnected));

/** Looks again, whatever the device knew. */
export const refreshNetwork = async (): Promise<boolean | null> => (await NetInfo.refresh()).isConnected;
