import NetInfo, {type NetInfoState} from '@react-native-community/netinfo';

/** Before Android has looked, it calls the network unknown and the phone not connected. */
const read = ({type, isConnected}: NetInfoState) => (type === 'unknown' ? null : isConnected);

/** Whether the device is connected; null when it can't tell. */
export const isOnline = async (): Promise<boolean | null> => read(await NetInfo.fetch());

/** Tells the state at once and each change. */
export const onNetwork = (listener: (online: boolean | null) => void): (() => void) =>
  NetInfo.addEventListener(state => listener(read(state)));

/** Looks again, whatever the device knew. */
export const refreshNetwork = async (): Promise<boolean | null> => read(await NetInfo.refresh());
