// Generates the Android and iOS projects in a temporary folder, and checks them for what would break the build or the app.
import {execFile} from 'node:child_process';
import {cpSync, mkdirSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join, resolve} from 'node:path';
import {promisify} from 'node:util';

const COPIED = [
  'package.json',
  'app.json',
  'app.config.js',
  'react-native.config.js',
  'scripts/phone-project.cjs',
  'scripts/phone-project',
];
const LINKED = ['node_modules', 'public', 'app'];

const FIREBASE = ['analytics', 'app', 'crashlytics', 'messaging', 'remote-config'].map(
  name => `@react-native-firebase/${name}`,
);
const KYC = 'react-native-hyperkyc-sdk';

const scratch = mkdtempSync(join(tmpdir(), 'phone-projects-'));
afterAll(() => rmSync(scratch, {recursive: true}));

async function generate(name: string, settings: Record<string, string>) {
  const cwd = join(scratch, name);
  mkdirSync(cwd);
  for (const path of COPIED) cpSync(path, join(cwd, path), {recursive: true});
  for (const path of LINKED) symlinkSync(resolve(path), join(cwd, path), 'junction');
  writeFileSync(join(cwd, 'firebase-android.json'), '{}');
  writeFileSync(join(cwd, 'firebase-ios.plist'), '<plist version="1.0"><dict></dict></plist>');

  const inherited = Object.entries(process.env).filter(
    ([key]) => !/^(EXPO_PUBLIC_|GOOGLE_SERVICES_|BUILD_NUMBER)/.test(key),
  );
  const env = {
    ...(Object.fromEntries(inherited) as NodeJS.ProcessEnv),
    ...settings,
    CI: '1',
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
  };
  const expo = async (tool: string, ...args: string[]) =>
    (await promisify(execFile)(process.execPath, [`node_modules/expo/bin/${tool}`, ...args], {cwd, env}))
      .stdout;
  async function vendorsOn(platform: string) {
    const linked = await expo('autolinking', 'react-native-config', '--platform', platform, '--json');
    const names = Object.keys(JSON.parse(linked).dependencies);
    expect(names).toContain('react-native-webview');
    return names.filter(name => [...FIREBASE, KYC].includes(name)).sort();
  }

  await expo('cli', 'prebuild', '--no-install');
  const read = (path: string) => readFileSync(join(cwd, path), 'utf8');
  return {
    vendors: {android: await vendorsOn('android'), ios: await vendorsOn('ios')},
    manifest: read('android/app/src/main/AndroidManifest.xml'),
    gradle: read('android/app/build.gradle'),
    extraction: read('android/app/src/main/res/xml/data_extraction_rules.xml'),
    release: ['gradle.properties', 'app/build.gradle', 'app/proguard-rules.pro']
      .map(name => read(`android/${name}`))
      .join(''),
    kotlin: ['MainApplication', 'SendOnce', 'LauncherActivity', 'AppActivity', 'MainActivity']
      .map(name => read(`android/app/src/main/java/com/kovantra/app/${name}.kt`))
      .join(''),
    styles: read('android/app/src/main/res/values/styles.xml'),
    strings: read('android/app/src/main/res/values/strings.xml'),
    info: read('ios/Kovantra/Info.plist'),
    entitlements: read('ios/Kovantra/Kovantra.entitlements'),
    delegate: read('ios/Kovantra/AppDelegate.swift'),
    pods: read('ios/Podfile') + read('ios/Podfile.properties.json'),
  };
}

type Project = Awaited<ReturnType<typeof generate>>;
let plain: Project;
let store: Project;

beforeAll(async () => {
  [plain, store] = await Promise.all([
    generate('plain', {}),
    generate('store', {
      BUILD_NUMBER: '42',
      GOOGLE_SERVICES_JSON: 'firebase-android.json',
      GOOGLE_SERVICES_PLIST: 'firebase-ios.plist',
      EXPO_PUBLIC_HYPERVERGE_APP_KEY: 'key',
      EXPO_PUBLIC_KOVANTRA_API_URL: 'https://api.kovantra.example',
      EXPO_PUBLIC_WEB_DOMAIN: 'https://kovantra.example',
      EXPO_PUBLIC_REFERRAL_LINK_HOST: 'invite.kovantra.example',
    }),
  ]);
});

test('without their files, vendors that would break the build are left out', () => {
  expect(plain.vendors).toEqual({android: [], ios: []});
  expect(plain.gradle + plain.delegate + plain.pods).not.toMatch(/firebase|google-services/i);
});

test('with their files they are linked, and Firebase starts', () => {
  expect(store.vendors).toEqual({android: [...FIREBASE, KYC], ios: [...FIREBASE, KYC]});
  expect(store.gradle).toContain('com.google.gms.google-services');
  expect(store.gradle).toContain('com.google.firebase.crashlytics');
  // Firebase's own manifest sets another colour, which must be replaced.
  expect(store.manifest).toMatch(/messaging\.default_notification_color"[^>]* tools:replace=/);
  expect(store.delegate).toContain('FirebaseApp.configure()');
  expect(store.pods).toContain('$RNFirebaseDisableSPM = true');
  expect(store.pods).toContain('OnDeviceConversion = true');
  expect(store.pods).toContain('"ios.useFrameworks": "static"');
});

test('a release has its build number and links, and may use plain http only for a service with such an address', () => {
  expect(store.gradle).toContain('versionCode 42');
  expect(store.info).toMatch(/CFBundleVersion<\/key>\s*<string>42</);
  expect(store.manifest).toContain('android:host="kovantra.example" android:pathPrefix="/app_link"');
  expect(store.manifest).toContain('android:host="invite.kovantra.example"/>');
  expect(store.entitlements).toContain('applinks:kovantra.example');
  expect(store.entitlements).toContain('applinks:invite.kovantra.example');
  expect(store.manifest).toContain('usesCleartextTraffic="false"');
  expect(plain.manifest).toContain('usesCleartextTraffic="true"');
});

test.each<[string, keyof Project, RegExp]>([
  ['Android starts the component that the entry registers', 'kotlin', /ComponentName\(\): String = "orvel"/],
  [
    'iOS does too, from a scene',
    'delegate',
    /ExpoReactNativeFactoryProvider {[^}]*\n {2}let reactNativeFactoryModuleName = "orvel"\n/,
  ],
  ['iOS knows the scene', 'info', /<string>EXExpoAppSceneDelegate</],
  [
    'Android’s network client repeats no order',
    'kotlin',
    /\n {4}SendOnce\.install\(\)\n {4}loadReactNative\(this\)\n.*\nobject SendOnce /s,
  ],
  [
    'the main activity forgets an old link before the script could read it',
    'kotlin',
    /class MainActivity : AppActivity\(.*\n {4}dropOldIntent\(savedInstanceState\)\n {4}super\.onCreate\(null\)\n/s,
  ],
  [
    'the main activity ends its app before Android, as for a larger text, makes the next',
    'kotlin',
    /\n {2}override fun onDestroy\(\) {\n {4}reactDelegate\?\.unloadApp\(\)\n {4}super\.onDestroy\(\)\n/,
  ],
  [
    'the app’s icon has an activity of its own, with the main one’s splash screen',
    'manifest',
    /^((?!\.LAUNCHER).)*"\.LauncherActivity"[^>]*SplashScreen"[^>]*"portrait">\s*<intent-filter>[^/]*\/>[^/]*\.LAUNCHER"/s,
  ],
  [
    'a message that is tapped after Android has ended the app finds the script’s listener',
    'release',
    /^EX_UPDATES_ANDROID_DELAY_LOAD_APP=false/m,
  ],
  ['iPhones keep none of the service’s answers', 'delegate', /URLCache\.shared = .*\n *let delegate = /],
  [
    'nothing goes into a backup or to another phone, whatever vendors allow',
    'manifest',
    /allowBackup="false".* android:dataExtractionRules="@xml\/data_extraction_rules" tools:replace="android:allowBackup,android:fullBackupContent,android:dataExtractionRules"/,
  ],
  [
    'neither do the preferences and the database',
    'extraction',
    /<device-transfer>.*<exclude domain="database" path="\."\/>.*<exclude domain="sharedpref" path="\."\/>/s,
  ],
  ['one service hears of messages', 'manifest', /MoEFireBaseMessagingService" tools:node="remove"/],
  [
    'the chat has a file provider',
    'manifest',
    /FileProvider" android:authorities="com.kovantra.app.provider"/,
  ],
  [
    'the chat knows its name',
    'strings',
    /freshchat_file_provider_authority"[^>]*>com.kovantra.app.provider</,
  ],
  ['the app never draws over others', 'manifest', /SYSTEM_ALERT_WINDOW" tools:node="remove"/],
  ['Android lets it ask for WhatsApp and UPI apps', 'manifest', /<queries>.*"whatsapp".*"upi".*<\/queries>/s],
  ['the status bar’s icons are dark', 'styles', /windowLightStatusBar">true/],
  [
    'an Android release drops the debug log',
    'release',
    /MinifyInReleaseBuilds=true.*android-optimize\.txt.*assumenosideeffects class android\.util\.Log/s,
  ],
  ['iOS has a reason for the camera', 'info', /NSCameraUsageDescription/],
  ['iOS wakes the app for a message', 'info', /UIBackgroundModes<\/key>\s*<array>[^/]*remote-notification/],
  ['campaign links reach the attribution', 'delegate', /AppsFlyerAttribution.shared\(\).continue/],
])('in every build, %s', (_what, file, pattern) => {
  for (const project of [plain, store]) expect(project[file]).toMatch(pattern);
});
