import {hasFirebase} from './firebase';

const sdk = () =>
  require('@react-native-firebase/remote-config') as typeof import('@react-native-firebase/remote-config');

type Value = string | number | boolean;

/** Switches that the service sets for all phones. Unset ones read as "", 0 and false. */
export const remoteValues = {
  async setDefaults(values: Record<string, Value>): Promise<void> {
    if (hasFirebase()) sdk().getRemoteConfig().defaultConfig = values;
  },
  /** How long fetched values serve before they are fetched again, in milliseconds. */
  async setInterval(milliseconds: number): Promise<void> {
    if (!hasFirebase()) return;
    const config = sdk().getRemoteConfig();
    config.settings = {...config.settings, minimumFetchIntervalMillis: milliseconds};
  },
  async fetchAndActivate(): Promise<void> {
    if (hasFirebase()) await sdk().fetchAndActivate(sdk().getRemoteConfig());
  },
  text: (key: string): string =>
    hasFirebase() ? sdk().getValue(sdk().getRemoteConfig(), key).asString() : '',
  number: (key: string): number =>
    hasFirebase() ? sdk().getValue(sdk().getRemoteConfig(), key).asNumber() : 0,
  boolean: (key: string): boolean =>
    hasFirebase() ? sdk().getValue(sdk().getRemoteConfig(), key).asBoolean() : false,
};
