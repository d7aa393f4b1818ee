// Extends app.json by what depends on a build's settings.
const {env} = process;

// Only builds with this certificate install downloaded bundles: phones use it to check a bundle's signature.
const certificate = env.EXPO_PUBLIC_UPDATE_SIGNING_KEY;

const signedUpdates = {
  runtimeVersion: {policy: 'appVersion'},
  updates: {
    // This address is never asked: the check at the start names each bundle's own address. The app may only
    // load bundles from there with the anti-bricking measures disabled.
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

// Libraries write personal data to the debug log, such as the number that the investor picks. A release is
// optimised only to drop those calls: nothing is removed or renamed, because the vendors' code might not
// survive that.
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
    // Without this, iOS closes an app that was built with Xcode 27 as soon as it starts.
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

/** The web addresses that open the app. The site's other pages stay in the browser, because the app itself opens them there. */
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
      // Must come after the notifications' plugin, or Android's manifests can't be merged. Left out without
      // its files, or it throws.
      ...(env.GOOGLE_SERVICES_JSON || env.GOOGLE_SERVICES_PLIST ? firebase : []),
    ],
  };
};
