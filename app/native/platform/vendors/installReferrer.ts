import {Platform} from 'react-native';

/** What the store knows of the link that led to the install: a query, or "" (always on iOS). */
export const installReferrer = (): Promise<string> =>
  Platform.OS === 'android'
    ? new Promise(resolve => {
        const {PlayInstallReferrer} =
          require('react-native-play-install-referrer') as typeof import('react-native-play-install-referrer');
        PlayInstallReferrer.getInstallReferrerInfo(info => resolve(info?.installReferrer ?? ''));
      })
    : Promise.resolve('');
