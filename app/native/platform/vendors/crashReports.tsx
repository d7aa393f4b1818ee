import type {ComponentType} from 'react';
import {hasFirebase} from './firebase';
import type {CrashReports} from './vendors';

const sdk = () => require('@sentry/react-native') as typeof import('@sentry/react-native');

let isOn = false;
let tracing: ReturnType<ReturnType<typeof sdk>['reactNavigationIntegration']> | undefined;

/** Keeps only the address of a call, without its query: a statement's file is named after its owner's PAN. */
function withoutQuery<Note extends {data?: Record<string, unknown>}>(note: Note): Note {
  const facts = Object.entries(note.data ?? {})
    .filter(([name]) => name !== 'http.query')
    .map(([name, fact]) => [name, /url$/.test(name) ? String(fact).replace(/\?.*/, '') : fact]);
  return {...note, ...(note.data && {data: Object.fromEntries(facts)})};
}

export const crashReports: CrashReports = {
  start({dsn, ...options}) {
    isOn = dsn !== '';
    if (!isOn) return;
    const {init, reactNativeTracingIntegration, reactNavigationIntegration} = sdk();
    // It sends a route's name, and never the parameters: those of "redirect" and "impersonate" hold tokens.
    tracing = reactNavigationIntegration();
    init({
      ...options,
      dsn,
      enabled: true,
      beforeBreadcrumb: withoutQuery,
      beforeSendSpan: withoutQuery,
      enableAppStartTracking: true,
      enableNativeFramesTracking: true,
      enableStallTracking: true,
      enableUserInteractionTracing: true,
      integrations: [tracing, reactNativeTracingIntegration({idleTimeoutMs: 5000, finalTimeoutMs: 30000})],
    });
  },
  traceNavigation: container => tracing?.registerNavigationContainer(container),
  report({error, userId, tags, extra, fingerprint}) {
    if (!isOn) return;
    const {captureException, setContext, setTags, setUser} = sdk();
    setUser({id: userId});
    setTags(tags);
    setContext('extra', extra);
    captureException(error, {fingerprint});
  },
  setUserId(id) {
    if (!hasFirebase()) return;
    const {getCrashlytics, setUserId} =
      require('@react-native-firebase/crashlytics') as typeof import('@react-native-firebase/crashlytics');
    setUserId(getCrashlytics(), id);
  },
};

/** Lets crash reporting see what happens below a component. */
export const watched = <Props extends Record<string, unknown>>(component: ComponentType<Props>) => {
  let Watched: ComponentType<Props> | undefined;
  return function Watcher(props: Props) {
    // Asked for when it is drawn: the service starts after the component's module was loaded.
    Watched ??= isOn ? (sdk().wrap(component) as ComponentType<Props>) : component;
    return <Watched {...props} />;
  };
};

/** Lets crash reporting time a component's drawing. */
export const profiled = <Props extends Record<string, unknown>>(component: ComponentType<Props>) => {
  let Profiled: ComponentType<Props> | undefined;
  return function Profiler(props: Props) {
    Profiled ??= isOn ? sdk().withProfiler(component) : component;
    return <Profiled {...props} />;
  };
};
