import {store} from '#/shell/store';
import {answerRegistration} from '#/testing/answerRegistration';
import {checkNameOnLogin, handlePostLeadNavigation} from './afterLogin';

let mockLink: string | null = null;
let mockExperiment: boolean | undefined;
jest.mock('#/platform/links', () => ({initialUrl: async () => mockLink}));
jest.mock('#/services/remoteConfig', () => ({getRemoteValue: () => mockExperiment, firebaseApp: () => null}));

const navigation = {navigate: jest.fn(), reset: jest.fn()};
beforeEach(() => jest.clearAllMocks());

const email = (verified_at: string | null) => [
  {kind: 'contact', items: [{contact_type: 'email', is_primary: true, verified_at}]},
];

test.each([
  ['User', [{id: 'a'}], [], ['enter_name', true]],
  ['User', [{id: 'a'}], email(null), ['enter_name', true]],
  ['', [], email('2026-01-01'), ['enter_name', false]],
  ['Asha', [], [], ['complete_registration', undefined]],
  ['Asha', [{id: 'a'}], [], ['home', undefined]],
])('%j with the members %j and the contacts %j goes on to %j', (name, members, contacts, expected) => {
  store.dispatch({type: 'user/userDetails/fulfilled', payload: {data: {name, members}}});
  answerRegistration([{kind: 'member', id: 'a'}, ...contacts]);
  checkNameOnLogin(navigation as never);
  const [route = navigation.reset.mock.calls[0]?.[0].routes[0].params.screen, params] =
    navigation.navigate.mock.calls[0] ?? [];
  expect([route, params?.isEmailRequired]).toEqual(expected);
});

const ROUTING = 'kovantra://go/gpt_powered_routing';
test.each([
  [null, undefined, ['complete_registration']],
  [null, true, ['gpt_powered_routing']],
  [`${ROUTING}?ad=true`, false, ['gpt_powered_routing', {ad: true}]],
  [`${ROUTING}?ad=false`, false, ['complete_registration']],
  ['kovantra://go/invest?ad=true', true, ['gpt_powered_routing']],
])(
  'a sign-up after the link %j, with the experiment %j, begins at %j',
  async (link, experiment, expected) => {
    mockLink = link;
    mockExperiment = experiment;
    await handlePostLeadNavigation(navigation as never);
    expect(navigation.navigate.mock.calls).toEqual([expected]);
  },
);
