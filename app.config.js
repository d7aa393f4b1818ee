// What of app.json depends on the settings of a build.
const {env} = process;

// Phones install a downloaded bundle only in builds that carry the certificate to check its signature with.
const certificate = env.EXPO_PUBLIC_UPDATE_SIGNING_KEY;

const signedUpdates = {
  runtimeVersion: {policy: 'appVersion'},
  updates: {
    // Never asked: the check at the start names each bundle's address, which the app may only use with the switch below.
    url: 'https://updates.invalid',
    checkAutomatically: 'NEVER',
    disableAntiBrickingMeasures: true,
    codeSigningCertificate: certificate,
    codeSigningMetadata: {keyid: 'main', alg: 'rsa-v1_5-sha256'},
  },
};

const firebase = [
  ['@react-native-firebase/app', {ios: {disableSPM: true}}],
  '@react-native-firebase/crashlytics',
  '@react-native-firebase/messaging',
  ['@react-native-firebase/analytics', {ios: {googleAppMeasurementOnDeviceConversion: true}}],
];

const service = env.EXPO_PUBLIC_KOVANTRA_API_URL || env.EXPO_PUBLIC_SERVICE || 'http://localhost';

// Libraries write personal data to the debug log, such as the number that the investor picks. A release is optimised
// only to drop those calls: nothing is removed or renamed, which the vendors' code might not survive.
const withoutDebugLog = `
-keep class ** { *; }
-keepattributes *
-dontobfuscate
-dontwarn **
-assumenosideeffects class android.util.Log {
  public static int v(...);
  public static int d(...);
}`;

const buildProperties = {
  android: {
    usesCleartextTraffic: service.startsWith('http:'),
    enableMinifyInReleaseBuilds: true,
    extraProguardRules: withoutDebugLog,
  },
  ios: {
    // Without it iOS ends an app that was built with Xcode 27 as it starts.
    enableSceneSupport: true,
    ...(env.GOOGLE_SERVICES_PLIST && {
      useFrameworks: 'static',
      forceStaticLinking: [
        'RNFBApp',
        'RNFBAnalytics',
        'RNFBCrashlytics',
        'RNFBMessaging',
        'RNFBRemoteConfig',
      ],
    }),
  },
};

/** The web addresses that open the app. The site's other pages stay the browser's: the app hands those out itself. */
function appLinks() {
  const site = env.EXPO_PUBLIC_WEB_DOMAIN || env.EXPO_PUBLIC_ORRINDALE_DOMAIN;
  const invitations = env.EXPO_PUBLIC_REFERRAL_LINK_HOST;
  return [
    site?.startsWith('https:') && {
      host: new URL(site).hostname,
      paths: [{pathPrefix: '/app_link'}, {pathPrefix: '/go/'}, {path: '/web'}],
    },
    invitations && {host: invitations, paths: [{}]},
  ].filter(Boolean);
}

module.exports = ({config}) => {
  const build = env.BUILD_NUMBER || '1';
  const links = appLinks();
  return {
    ...config,
    ...(certificate && signedUpdates),
    android: {
      ...config.android,
      versionCode: Number(build),
      googleServicesFile: env.GOOGLE_SERVICES_JSON || undefined,
      intentFilters: links.map(({host, paths}) => ({
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: paths.map(path => ({scheme: 'https', host, ...path})),
      })),
    },
    ios: {
      ...config.ios,
      buildNumber: build,
      googleServicesFile: env.GOOGLE_SERVICES_PLIST || undefined,
      ...(links.length > 0 && {associatedDomains: links.map(({host}) => `applinks:${host}`)}),
    },
    plugins: [
      ...config.plugins,
      ['expo-build-properties', buildProperties],
      // After the notifications' plugin, or Android's manifests don't merge; and they throw without their files.
      ...(env.GOOGLE_SERVICES_JSON || env.GOOGLE_SERVICES_PLIST ? firebase : []),
    ],
  };
};
