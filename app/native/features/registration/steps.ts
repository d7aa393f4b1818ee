import type {NavigationProp} from '@react-navigation/native';
import {AppConfig, NATIVE_PLATFORM} from '#/services/config';
import type {Routes} from '#/state/routes';
import {getState} from '#/state/store';
import {isNRI, isPIO, shouldRedirectToCompletionModal} from './readers';
import {
  hasMultipleContact,
  isBankAccountAvailable,
  isBankVerified,
  isBasicDetailsComplete,
  isBirthCertificateRequired,
  isEmailAvailable,
  isEmailVerified,
  isFamilyMemberFlow,
  isFatcaDetailsComplete,
  isGuardianAndRelationRequired,
  isKycCompleted,
  isKycDetailsComplete,
  isMinorAccount,
  isMobileNumberAvailable,
  isMobileNumberVerified,
  isNameAvailable,
  isNomineeDetailsAvailable,
  isRegistrationComplete,
  isRegistrationInProgress,
  isSignupCompleted,
} from './status';

const isNative = AppConfig.PLATFORM_TYPE === NATIVE_PLATFORM;

/** The app names its routes with underscores, the web page with hyphens. */
const named = <Key extends string>(key: Key) => ({native: key.replaceAll('-', '_'), web: key});

const routes = {
  'complete-registration': named('complete-registration'),
  'minor-details': named('minor-details'),
  'open-invest-account': named('open-invest-account'),
  'choose-contact': named('choose-contact'),
  'kyc-details': named('kyc-details'),
  'basic-details': named('basic-details'),
  'fatca-info-form': named('fatca-info-form'),
  'add-bank-account': named('add-bank-account'),
  'add-nominee': named('add-nominee'),
  'verify-bank-account': named('verify-bank-account'),
  'enter-name': named('enter-name'),
  'enter-mobile-number': named('enter-mobile-number'),
  'signup-completion-modal': named('signup-completion-modal'),
  home: named('home'),
  'get-started': named('get-started'),
  'add-family-member': named('add-family-member'),
};
export const ROUTE_KEY = {COMPLETE_REGISTRATION: 'complete-registration'} as const;

export const generateRoute = (key: keyof typeof routes) => routes[key][isNative ? 'native' : 'web'];

type Step = {route: string; shouldRender: () => boolean};

/** A step that is due only while the investor can still fill something in. */
const step = (key: keyof typeof routes, isDue: () => boolean): Step => ({
  route: generateRoute(key),
  shouldRender: () => !shouldRedirectToCompletionModal() && isDue(),
});
/** A step for adults alone: a minor, who is registered by a guardian, needs less. */
const adultStep = (key: keyof typeof routes, isDue: () => boolean) =>
  step(key, () => !isMinorAccount() && isDue());

const isContactMissing = () =>
  !isMobileNumberAvailable() || !isMobileNumberVerified() || !isEmailAvailable() || !isEmailVerified();

/** The steps in their order; each is opened only when what it collects is missing. */
const RegistrationRoutes: readonly Step[] = [
  step('complete-registration', () => !isRegistrationComplete()),
  step('add-family-member', () => isFamilyMemberFlow() || isGuardianAndRelationRequired()),
  step('get-started', () => !isRegistrationInProgress()),
  step('minor-details', () => isMinorAccount() && isBirthCertificateRequired()),
  adultStep('open-invest-account', () => !isKycCompleted()),
  adultStep('choose-contact', () => hasMultipleContact() && !isNRI() && !isPIO()),
  adultStep('kyc-details', () => !isKycDetailsComplete()),
  adultStep('basic-details', () => !isBasicDetailsComplete()),
  adultStep('fatca-info-form', () => !isFatcaDetailsComplete()),
  step('add-bank-account', () => !isBankAccountAvailable()),
  adultStep('add-nominee', () => !isNomineeDetailsAvailable()),
  step('verify-bank-account', () => !isBankVerified()),
  adultStep('enter-name', () => !isNameAvailable()),
  step('enter-mobile-number', () =>
    isNRI()
      ? isMobileNumberAvailable() && !isMobileNumberVerified()
      : !isMinorAccount() && isContactMissing(),
  ),
  {
    route: generateRoute('signup-completion-modal'),
    shouldRender: () => isSignupCompleted() || shouldRedirectToCompletionModal(),
  },
];

type Navigation = Pick<NavigationProp<Routes>, 'navigate' | 'reset' | 'getState'>;
/** With parameters, every step that follows is opened with them. */
type CurrentRoute = string | {route: string; params?: object};

let currentRoute: CurrentRoute | undefined;
let navigation: Navigation | undefined;
let index = -1;

const open = (name: string, params?: object) =>
  // Each step's parameters are typed where its screen reads them.
  navigation?.navigate(...([name, params] as unknown as Parameters<Navigation['navigate']>));

/** Leads through the registration. There is one walk for the whole app, and it moves the navigation that was given last. */
export const registrationStepper = {
  /** With a route, the walk begins again at the first step. */
  init(from: {currentRoute?: CurrentRoute; currentNavigation: Navigation}) {
    navigation = from.currentNavigation;
    if (from.currentRoute) {
      currentRoute = from.currentRoute;
      index = 0;
    }
  },

  /** Opens the next step that is due; after the last one, the place where the registration was begun. */
  nextRoute() {
    const next = RegistrationRoutes.find(({shouldRender}, at) => at > index && shouldRender());
    index = next ? RegistrationRoutes.indexOf(next) : RegistrationRoutes.length - 1;
    if (!next) {
      if (isNative) leave();
      return;
    }
    const {route} = next;
    if (isNative && typeof currentRoute === 'object') {
      open(route, currentRoute.params);
    } else {
      currentRoute = route;
      open(route);
    }
  },
  getNextPath: () => registrationStepper.nextRoute(),
  getCurrentPath: () => currentRoute,
  isRouteAllowed: () => RegistrationRoutes[index]?.shouldRender() ?? false,
};

function leave() {
  const {name, params} = getState().signUp.initialRoute;
  if (!name) return open('home', {screen: 'home_tab'});
  if (!navigation) return;
  const {routes: stack, routeNames} = navigation.getState();
  if (stack.some(route => route.name === name)) return open(name, params);

  const entry = stack.findIndex(route => route.name === generateRoute('complete-registration'));
  const below = entry < 0 ? stack.length - 1 : entry;
  // A name that the stack doesn't know is a tab of the home screen.
  const isTab = below === 1 && !(routeNames as string[]).includes(name);
  if (isTab) open(name, params);
  const rest = navigation.getState().routes.slice(0, below);
  const remaining = isTab ? rest : [...rest, {name, params}];
  navigation.reset({index: remaining.length - 1, routes: remaining} as never);
}
