/*
 * Runs the switcher against the app's store: show() fills it with members and a selection, Screen
 * renders the switcher with an overlay host, and the tests check the screen, the chosen account in
 * the store, or both. First choices come from the component's own effect, later ones from presses.
 * The store outlives a single test, so each one starts through show().
 */
import {fireEvent, render, screen, waitFor} from '@testing-library/react';
import {PortalHost, PortalProvider} from 'react-native-teleport';
import {Provider} from 'react-redux';
import {store} from '#/shell/store';
import {callUserDetails} from '../user/userActions';
import type {Member, ProductAccount} from '../user/userRecords';
import {userActions} from '../user/userSlice';
import {KvAccountSwitcher} from './KvAccountSwitcher';
// Loaded late by the sheet: compiling it on a fresh machine would outlast the test's wait.
import '#/components/overlay/ActionSheetPanel';

// The real useIsFocused throws outside a navigator, and none is rendered here. The other exports
// stay real.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

const account = (member_id: string, name: string, more = {}) => ({
  id: `account-${name}`,
  member_id,
  name,
  product_type: 'MF',
  registration_status: 'activated',
  ...more,
});

/**
 * The member asha has two accounts under one PAN, and asha-nri shares that PAN. The member ravi is
 * an adult without a PAN whose registration is pending, and kid is born as the file loads, so
 * stays a minor whenever the tests run. The primary member has a single account, of another type,
 * and so gets no precedence in the first choice.
 */
const family: Member[] = [
  {id: 'asha', pan_hash: '1', product_accounts: [account('asha', 'asha'), account('asha', 'asha joint')]},
  {id: 'asha-nri', pan_hash: '1', product_accounts: [account('asha-nri', 'asha abroad')]},
  {
    id: 'ravi',
    date_of_birth: '1980-01-01',
    product_accounts: [account('ravi', 'ravi', {registration_status: 'in_progress'})],
  },
  {id: 'kid', date_of_birth: new Date().toISOString(), product_accounts: [account('kid', 'kid')]},
  {
    id: 'stocks',
    is_primary: true,
    pan_hash: '2',
    product_accounts: [account('s', 's', {product_type: 'US'})],
  },
];

const chosen = () => store.getState().user.selectedProductAccount;

type Props = Partial<Parameters<typeof KvAccountSwitcher>[0]>;

/**
 * The selection is set last, so that it replaces whatever the two actions before it leave, and
 * before the render, because the switcher reads it when it appears.
 */
function show(members: Member[], props: Props = {}, selected: Partial<ProductAccount> | null = null) {
  store.dispatch(userActions.invalidate());
  store.dispatch(callUserDetails.fulfilled({data: {id: 'user', lead_id: 'lead', members}}, ''));
  store.dispatch(userActions.setSelectedProductAccount(selected));
  return render(<Screen {...props} />);
}

const Screen = (props: Props) => (
  <Provider store={store}>
    <PortalProvider>
      <KvAccountSwitcher productType="MF" {...props} />
      <PortalHost name="overlay" />
    </PortalProvider>
  </Provider>
);

// The sheet counts as hidden until its entrance has run, which it never does here.
const names = () => screen.getAllByRole('radio', {hidden: true}).map(({textContent}) => textContent);
/**
 * getByRole throws unless exactly one radio is checked, so this also proves that no two are
 * marked.
 */
const marked = () => screen.getByRole('radio', {hidden: true, checked: true}).textContent;

test('every account can be chosen, two of one person too, and the choice goes with the switcher', async () => {
  const {unmount} = show(family);
  expect(chosen()?.name).toBe('asha');
  fireEvent.click(screen.getByTestId('asha'));
  await screen.findByRole('dialog');
  expect(names()).toHaveLength(5);
  expect(marked()).toContain('Asha');
  expect(screen.getByTestId(/radio-ravi/).getAttribute('aria-disabled')).toBe('true');
  // Found by its text, since the test ID comes from the member and both accounts of asha share it.
  fireEvent.click(screen.getByText('Asha Joint'));
  expect(chosen()?.name).toBe('asha joint');
  // Until the sheet is gone the name is on screen twice, in the card and in the list, and
  // getByText would throw.
  await waitFor(() => expect(screen.queryByTestId('action-sheet')).toBeNull(), {timeout: 4000});
  fireEvent.click(screen.getByText('Asha Joint'));
  await screen.findByRole('dialog');
  expect(marked()).toContain('Asha Joint');
  unmount();
  expect(chosen()).toBeNull();
});

test('a screen that opens at the moment at which another one closes has a choice too', () => {
  const {rerender} = show(family);
  // The new key makes React remove the old switcher and mount another in the same commit.
  rerender(<Screen key="next" />);
  expect(chosen()?.name).toBe('asha');
});

test('the small form lists a PAN once and minors without one, and offers all of them together', async () => {
  const onAccountSelect = jest.fn();
  show(family, {isLite: true, showAll: true, showAllLabel: 'Everybody', onAccountSelect});
  expect(chosen()).toBeNull();
  // The three are both accounts of asha, and kid. The account of asha-nri falls away by its PAN,
  // ravi as an adult without one, and the primary member for having no account of the type.
  fireEvent.click(screen.getByText('All Investors (3)'));
  await screen.findByRole('dialog');
  // Each with the initials of the avatar
  expect(names()).toEqual(['Everybody', 'ASAsha', 'AJAsha Joint', 'KIKid']);
  expect(marked()).toBe('Everybody');
  fireEvent.click(screen.getByText('Everybody'));
  expect(chosen()).toEqual({});
  expect(onAccountSelect).toHaveBeenCalledTimes(1);
});

// Both cases start from the empty record that stands for all investors. Where that isn't offered,
// the first account replaces it.
test.each([
  [false, 'asha'],
  [true, undefined],
])('the choice of all investors is kept only where they are offered: %s', (showAll, name) => {
  show(family, {showAll}, {});
  expect(chosen()?.name).toBe(name);
});

test('without an account of the type nothing is chosen', () => {
  const {container} = show(family.slice(4));
  expect(chosen()).toBeNull();
  expect(container.textContent).toBe('');
});
