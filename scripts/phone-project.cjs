// Adds to the generated Android and iOS projects what they need beyond the defaults.
const {cpSync, mkdirSync, writeFileSync} = require('node:fs');
const path = require('node:path');
const {
  AndroidConfig,
  withAndroidManifest,
  withAppBuildGradle,
  withAppDelegate,
  withDangerousMod,
  withGradleProperties,
  withMainActivity,
  withMainApplication,
  withStringsXml,
} = require('expo/config-plugins');

/** The name under which the app's entry file registers it. */
const COMPONENT = 'orvel';

/** Changes the generated code where `place` matches, unless an earlier run has done so: then it holds `mark`. */
const withChange = (mark, place, replacement) => project => {
  const {modResults} = project;
  if (!modResults.contents.includes(mark)) {
    if (!place.test(modResults.contents))
      throw new Error(`The project has another place for ${mark} than expected.`);
    modResults.contents = modResults.contents.replace(place, replacement);
  }
  return project;
};

const NAME = `"${COMPONENT}"`;
const nameOnAndroid = withChange(NAME, /(getMainComponentName\(\): String = )"main"/, `$1${NAME}`);

/** On iOS the window's scene starts the component, and asks the app delegate for its name. */
const nameOnIos = withChange(
  NAME,
  /^( *)var reactNativeFactory: .*$/m,
  `$&\n$1let reactNativeFactoryModuleName = ${NAME}`,
);

/** The service's answers would stay on the phone, also after a logout. */
const withoutCacheOnIos = withChange(
  'URLCache.shared',
  /^( *)let delegate = ReactNativeDelegate\(\)$/m,
  '$1URLCache.shared = URLCache(memoryCapacity: 0, diskCapacity: 0)\n$&',
);

/** Android's own classes. They say what they are for. */
const CLASSES = path.join(__dirname, 'phone-project');

function withClasses(project) {
  const folder = path.join('app/src/main/java', ...project.android.package.split('.'));
  cpSync(CLASSES, path.join(project.modRequest.platformProjectRoot, folder), {recursive: true});
  return project;
}

const withAppActivity = withChange('AppActivity', /(class MainActivity : )ReactActivity\(/, '$1AppActivity(');
const withoutOldIntent = withChange(
  'dropOldIntent',
  /^( *)super\.onCreate\(null\)$/m,
  '$1dropOldIntent(savedInstanceState)\n$&',
);
const withSendOnce = withChange('SendOnce', /^( *)loadReactNative\(this\)$/m, '$1SendOnce.install()\n$&');

/** Android lets the app check only for other apps whose links it declares here. */
const OPENED = ['tel', 'mailto', 'sms', 'whatsapp', 'upi'];

function declareOpenedLinks(manifest) {
  manifest.queries ??= [{}];
  const [queries] = manifest.queries;
  const others = (queries.intent ?? []).filter(({data}) => !OPENED.includes(data?.[0].$['android:scheme']));
  queries.intent = [
    ...others,
    ...OPENED.map(scheme => ({
      action: [{$: {'android:name': 'android.intent.action.VIEW'}}],
      data: [{$: {'android:scheme': scheme}}],
    })),
  ];
}

/** Adds an element to the application, and replaces one of the same name. */
function put(application, kind, element) {
  const others = (application[kind] ?? []).filter(({$}) => $['android:name'] !== element.$['android:name']);
  application[kind] = [...others, element];
}

const LAUNCHER = 'android.intent.category.LAUNCHER';

/** The app's icon opens an activity of its own, which looks like the main one: so the splash screen stays while that starts. */
function putLauncher(application, main) {
  const isLauncher = ({category}) => category?.some(({$}) => $['android:name'] === LAUNCHER);
  main['intent-filter'] = main['intent-filter'].filter(filter => !isLauncher(filter));
  const {'android:theme': theme, 'android:screenOrientation': orientation} = main.$;
  put(application, 'activity', {
    $: {
      'android:name': '.LauncherActivity',
      'android:exported': 'true',
      'android:theme': theme,
      'android:screenOrientation': orientation,
    },
    'intent-filter': [
      {
        action: [{$: {'android:name': 'android.intent.action.MAIN'}}],
        category: [{$: {'android:name': LAUNCHER}}],
      },
    ],
  });
}

/** The app shows marketing messages itself. The vendor's own service would show them twice, and take the new push tokens. */
const NO_MARKETING_SERVICE = {
  $: {'android:name': 'com.moengage.firebase.MoEFireBaseMessagingService', 'tools:node': 'remove'},
};

/** The support chat doesn't start without a file provider. */
const fileProvider = authority => ({
  $: {
    'android:name': 'androidx.core.content.FileProvider',
    'android:authorities': authority,
    'android:exported': 'false',
    'android:grantUriPermissions': 'true',
  },
  'meta-data': [
    {
      $: {
        'android:name': 'android.support.FILE_PROVIDER_PATHS',
        'android:resource': '@xml/freshchat_file_provider_paths',
      },
    },
  ],
});

const FOLDERS = ['root', 'file', 'database', 'sharedpref'];

const exclusions = [...FOLDERS, 'external', ...FOLDERS.map(folder => `device_${folder}`)]
  .map(domain => `    <exclude domain="${domain}" path="."/>\n`)
  .join('');

/** From Android 12 on, a new phone copies all data of the old one's apps unless such rules exclude it. */
const EXTRACTION_RULES = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
  <cloud-backup>
${exclusions}  </cloud-backup>
  <device-transfer>
${exclusions}  </device-transfer>
</data-extraction-rules>
`;

/** Vendors' manifests allow backups and bring their own rules, but the user's data must stay on this phone. */
const NO_BACKUP = {
  'android:allowBackup': 'false',
  'android:fullBackupContent': 'false',
  'android:dataExtractionRules': '@xml/data_extraction_rules',
};

function withExtractionRules(project) {
  const folder = path.join(project.modRequest.platformProjectRoot, 'app/src/main/res/xml');
  mkdirSync(folder, {recursive: true});
  writeFileSync(path.join(folder, 'data_extraction_rules.xml'), EXTRACTION_RULES);
  return project;
}

const PROPERTIES = {
  // Optimising a release needs more memory than a build has by default.
  'org.gradle.jvmargs': '-Xmx4096m -XX:MaxMetaspaceSize=1024m',
  // Otherwise a message that is tapped after Android has ended the app arrives before anybody listens, and is lost.
  EX_UPDATES_ANDROID_DELAY_LOAD_APP: 'false',
};

function withProperties(project) {
  const others = project.modResults.filter(({key}) => !(key in PROPERTIES));
  const own = Object.entries(PROPERTIES).map(([key, value]) => ({type: 'property', key, value}));
  project.modResults = [...others, ...own];
  return project;
}

/** The default rules turn optimising off, and then the debug log isn't dropped either. */
function withOptimiser(project) {
  const {modResults} = project;
  modResults.contents = modResults.contents.replace('proguard-android.txt', 'proguard-android-optimize.txt');
  return project;
}

module.exports = config => {
  const authority = `${config.android.package}.provider`;
  for (const change of [nameOnAndroid, withAppActivity, withoutOldIntent])
    config = withMainActivity(config, change);
  config = withMainApplication(config, withSendOnce);
  config = withDangerousMod(config, ['android', withClasses]);
  for (const change of [nameOnIos, withoutCacheOnIos]) config = withAppDelegate(config, change);
  config = withAppBuildGradle(config, withOptimiser);
  config = withGradleProperties(config, withProperties);
  config = withDangerousMod(config, ['android', withExtractionRules]);
  config = withStringsXml(config, project => {
    const item = {$: {name: 'freshchat_file_provider_authority', translatable: 'false'}, _: authority};
    project.modResults = AndroidConfig.Strings.setStringItem([item], project.modResults);
    return project;
  });
  return withAndroidManifest(config, project => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    declareOpenedLinks(project.modResults.manifest);
    Object.assign(application.$, NO_BACKUP, {'tools:replace': Object.keys(NO_BACKUP).join()});
    put(application, 'service', NO_MARKETING_SERVICE);
    put(application, 'provider', fileProvider(authority));
    putLauncher(application, AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults));
    return project;
  });
};
