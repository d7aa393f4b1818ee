// What the generated Android and iOS projects need beyond their defaults.
const {
  AndroidConfig,
  withAndroidManifest,
  withAppBuildGradle,
  withAppDelegate,
  withMainActivity,
  withStringsXml,
} = require('expo/config-plugins');

/** The name under which the entry registers the app. */
const COMPONENT = 'orvel';

const rename = contents => {
  const renamed = contents.replace(
    /(getMainComponentName\(\): String = |withModuleName: )"main"/,
    `$1"${COMPONENT}"`,
  );
  if (renamed === contents && !contents.includes(`"${COMPONENT}"`))
    throw new Error('The project names its component in another place than expected.');
  return renamed;
};

/** Android tells the app only of those links to other apps that it says it opens. */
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

/** Puts an element into the application, in the place of one of the same name. */
function put(application, kind, element) {
  const others = (application[kind] ?? []).filter(({$}) => $['android:name'] !== element.$['android:name']);
  application[kind] = [...others, element];
}

/** The app shows the marketing messages itself; a second service would show them again, and take the new tokens. */
const NO_MARKETING_SERVICE = {
  $: {'android:name': 'com.moengage.firebase.MoEFireBaseMessagingService', 'tools:node': 'remove'},
};

/** The chat doesn't start without one. */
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

function withComponentName(project) {
  project.modResults.contents = rename(project.modResults.contents);
  return project;
}

/** The default rules forbid optimising, and with it the dropping of the debug log. */
function withOptimiser(project) {
  const {modResults} = project;
  modResults.contents = modResults.contents.replace('proguard-android.txt', 'proguard-android-optimize.txt');
  return project;
}

module.exports = config => {
  const authority = `${config.android.package}.provider`;
  config = withMainActivity(config, withComponentName);
  config = withAppDelegate(config, withComponentName);
  config = withAppBuildGradle(config, withOptimiser);
  config = withStringsXml(config, project => {
    const item = {$: {name: 'freshchat_file_provider_authority', translatable: 'false'}, _: authority};
    project.modResults = AndroidConfig.Strings.setStringItem([item], project.modResults);
    return project;
  });
  return withAndroidManifest(config, project => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    declareOpenedLinks(project.modResults.manifest);
    // Vendors' manifests allow backups, and the user's record must stay on the phone.
    application.$['tools:replace'] = 'android:allowBackup';
    put(application, 'service', NO_MARKETING_SERVICE);
    put(application, 'provider', fileProvider(authority));
    return project;
  });
};
