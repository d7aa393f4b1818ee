// What the generated Android and iOS projects need beyond their defaults.
const {withAndroidManifest, withAppDelegate, withMainActivity} = require('expo/config-plugins');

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
const OPENED = ['tel', 'mailto', 'sms'];

module.exports = config => {
  config = withMainActivity(config, project => {
    project.modResults.contents = rename(project.modResults.contents);
    return project;
  });
  config = withAppDelegate(config, project => {
    project.modResults.contents = rename(project.modResults.contents);
    return project;
  });
  return withAndroidManifest(config, project => {
    const {manifest} = project.modResults;
    manifest.queries ??= [{}];
    manifest.queries[0].intent ??= [];
    for (const scheme of OPENED)
      manifest.queries[0].intent.push({
        action: [{$: {'android:name': 'android.intent.action.VIEW'}}],
        data: [{$: {'android:scheme': scheme}}],
      });
    return project;
  });
};
