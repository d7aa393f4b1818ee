// These packages can't be built without their vendor's own files, so only builds that have them link them.
const {GOOGLE_SERVICES_JSON, GOOGLE_SERVICES_PLIST, EXPO_PUBLIC_HYPERVERGE_APP_KEY: kycKey} = process.env;

const linkedOn = (android, ios) => ({
  platforms: {...(!android && {android: null}), ...(!ios && {ios: null})},
});

const firebase = ['app', 'analytics', 'crashlytics', 'messaging', 'remote-config'].map(name => [
  `@react-native-firebase/${name}`,
  linkedOn(GOOGLE_SERVICES_JSON, GOOGLE_SERVICES_PLIST),
]);

module.exports = {
  dependencies: {
    ...Object.fromEntries(firebase),
    'react-native-hyperkyc-sdk': linkedOn(kycKey, kycKey),
    // Its part for iOS is an empty shell.
    '@shayrn/react-native-android-phone-number-hint': linkedOn(true, false),
  },
};
