import {
  createNavigationContainerRef,
  createNavigatorFactory,
  NavigationContainer,
  StackRouter,
  TabRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import {render} from '@testing-library/react';
import {act} from 'react';
import {returnToOpen} from '#/shell/returnToOpen';
import {store} from '#/shell/store';
import {answerRegistration} from '#/testing/answerRegistration';
import {signupBackNavigation} from './backNavigation';
import {signUpActions} from './slice';
import {registrationStepper} from './steps';

jest.mock('#/services/remoteConfig', () => ({getRemoteValue: () => undefined}));

/** A navigator that moves as the app's do, without headers and gestures. */
const plain = (router: typeof StackRouter | typeof TabRouter) =>
  createNavigatorFactory(function Plain(props: object) {
    const {state, descriptors, NavigationContent} = useNavigationBuilder(router as never, props as never);
    const {routes} = state as {routes: {key: string}[]};
    return <NavigationContent>{routes.map(({key}) => descriptors[key]?.render())}</NavigationContent>;
  })();
const Stack = plain(StackRouter);
const Tab = plain(TabRouter);
const Nothing = () => null;
const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name="home_tab" component={Nothing} />
    <Tab.Screen name="explore" component={Nothing} />
  </Tab.Navigator>
);

/** The app's stack with these screens open; the last one's navigation leads. */
function open(...names: string[]) {
  const container = createNavigationContainerRef();
  let navigation: unknown;
  const Screen = (props: {navigation: unknown}) => {
    navigation = props.navigation;
    return null;
  };
  const routes = names.map(name => ({name}));
  render(
    <NavigationContainer
      ref={container}
      navigationInChildEnabled
      initialState={{index: names.length - 1, routes}}
    >
      <Stack.Navigator UNSTABLE_router={returnToOpen as never}>
        <Stack.Screen name="home" component={Tabs} />
        {['member_screen', 'complete_registration', 'add_nominee', 'offering_list'].map(name => (
          <Stack.Screen key={name} name={name} component={Screen} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  return {
    navigation: navigation as never,
    stack: () => container.getRootState()?.routes.map(({name}) => name),
    current: () => container.getCurrentRoute(),
  };
}

/** A minor for whom nothing is left to fill in. */
const records = [
  {kind: 'member', id: 'm2', date_of_birth: '2020-01-01', guardian_id: 'm1'},
  {kind: 'document', items: [{document_type: 'birth_certificate'}]},
  {kind: 'bank_account', items: [{verified: true}]},
];

beforeAll(() => {
  answerRegistration(records);
  store.dispatch(signUpActions.setIsSignupInProgress(true));
});

test.each([
  [['home', 'complete_registration', 'add_nominee'], 'offering_list', ['home', 'offering_list']],
  [['home', 'member_screen'], 'offering_list', ['home', 'offering_list']],
  [
    ['home', 'member_screen', 'complete_registration', 'add_nominee'],
    'member_screen',
    ['home', 'member_screen'],
  ],
  [['home', 'complete_registration', 'add_nominee'], 'explore', ['home']],
  [['home', 'complete_registration', 'add_nominee'], undefined, ['home']],
])('from %j the end of registration leads to %s', (names, name, left) => {
  const {navigation, stack, current} = open(...names);
  const params = {plan: 'retirement'};
  store.dispatch(signUpActions.setInitialRoute(name ? {name, params} : {}));
  act(() => {
    registrationStepper.init({currentRoute: 'add_nominee', currentNavigation: navigation});
    registrationStepper.nextRoute();
  });
  expect(stack()).toEqual(left);
  expect(current()).toMatchObject(name ? {name, params} : {name: 'home_tab'});
});

test('going back takes the empty entry screen along', () => {
  const {navigation, stack} = open('home', 'complete_registration', 'add_nominee');
  act(() => signupBackNavigation(navigation));
  expect(stack()).toEqual(['home']);
  const other = open('home', 'member_screen', 'add_nominee');
  act(() => signupBackNavigation(other.navigation));
  expect(other.stack()).toEqual(['home', 'member_screen']);
});
