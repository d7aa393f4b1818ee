import {act, fireEvent, render, screen} from '@testing-library/react';
import type {ComponentProps} from 'react';
import {PortalProvider} from 'react-native-teleport';
import {Provider} from 'react-redux';
import {store} from '#/shell/store';
import {answerRegistration} from '#/testing/answerRegistration';
import {callPickList} from '../slice';
import {AddBankAccount} from './AddBankAccount';

const mockNavigation = {isFocused: () => true, setOptions: jest.fn()};
const mockOpenNextStep = jest.fn();
const mockBranches: Record<string, (valid?: boolean) => void> = {};
const mockWrite = jest.fn();

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => mockNavigation,
  useIsFocused: () => true,
}));
jest.mock('../hooks/useSignupBack', () => ({useSignupBack: () => {}}));
jest.mock('../hooks/useNextStep', () => ({useNextStep: () => mockOpenNextStep}));
jest.mock('../api', () => ({
  fetchBankDetails: (ifsc: string) =>
    new Promise(resolve => {
      mockBranches[ifsc] = (valid = true) =>
        resolve({data: {data: {bank_name: ifsc, branch_name: 'CAMP', branch_city: 'PUNE', valid}}});
    }),
  updateRegistrationDetails: (request: object) => mockWrite(request),
}));

const props = {route: {}} as ComponentProps<typeof AddBankAccount>;
const records = (verified?: boolean | null) => [
  {
    kind: 'member',
    id: 'm1',
    date_of_birth: '1990-01-01',
    citizenship_type: 'indian',
    resident_type: 'resident',
  },
  {kind: 'bank_account', items: verified === undefined ? [] : [{verified}]},
];
const savings = {
  code: 'resident:savings',
  label: 'Savings',
  applicability: {member_citizenship_type: 'indian', member_resident_type: 'resident'},
  meta: {bank_account_type: 'savings', bank_account_resident_type: 'resident'},
};

const field = (label: string) => screen.getByLabelText<HTMLInputElement>(label);
const type = (label: string, value: string) =>
  act(async () => void fireEvent.change(field(label), {target: {value}}));
const button = () => screen.getByTestId<HTMLButtonElement>('button-add-bank-continue');

beforeEach(() => {
  jest.clearAllMocks();
  mockNavigation.isFocused = () => true;
  const lists = {data: {items: [{kind: 'bank_account_type', items: [savings]}]}};
  store.dispatch(callPickList.fulfilled(lists as never, ''));
  answerRegistration(records());
  render(
    <Provider store={store}>
      <PortalProvider>
        <AddBankAccount {...props} />
      </PortalProvider>
    </Provider>,
  );
});

test('the branch shown is that of the IFSC in the field, however late the answers come', async () => {
  await type('IFSC', 'knkb0000411');
  await type('IFSC', 'SHYB0000411');
  await act(async () => mockBranches.SHYB0000411?.());
  await act(async () => mockBranches.KNKB0000411?.(false));
  expect(screen.getByText(/SHYB0000411, CAMP, PUNE/)).toBeTruthy();
  expect(screen.queryByRole('alert')).toBeNull();

  await type('IFSC', 'KNKB1000411');
  expect(screen.getByRole('alert').textContent).toContain('Enter valid IFSC code');
  expect(mockBranches.KNKB1000411).toBeUndefined();
});

async function fillIn() {
  await type('Account number', '501001234');
  await type('IFSC', 'KNKB0000411');
  fireEvent.click(screen.getByText('Savings'));
}

test('the field of the account number takes only numbers, and a negative one is refused on the press', async () => {
  await fillIn();
  for (const wrong of ['5010.1', '1e9', '50 10', '50a']) await type('Account number', wrong);
  expect(field('Account number').value).toBe('501001234');
  expect(button().disabled).toBe(false);
  await type('Account number', '50100123');
  expect(button().disabled).toBe(true);
  await type('Account number', '-501001234');
  fireEvent.click(button());
  expect(screen.getByRole('alert').textContent).toContain('Enter valid account number');
  expect(mockWrite).not.toHaveBeenCalled();
});

test('a refused account stays on the screen, whatever the bank said of the one before', async () => {
  act(() => void answerRegistration(records(true)));
  mockWrite.mockRejectedValueOnce({status: 422});
  await fillIn();
  await act(async () => void fireEvent.click(button()));
  expect(mockWrite).toHaveBeenCalledTimes(1);
  expect(mockOpenNextStep).not.toHaveBeenCalled();
  expect(button().disabled).toBe(false);
});

test.each([
  {answers: [true], goesOn: true},
  {answers: [undefined], goesOn: true},
  {answers: [null, false], goesOn: true},
  {answers: [null, null, null], goesOn: true},
  {answers: [null], hasLeft: true, goesOn: false},
])(
  'the bank answers $answers: it is asked as often, and the next step opens: $goesOn',
  async ({answers, hasLeft, goesOn}) => {
    for (const verified of answers) mockWrite.mockResolvedValueOnce({data: {data: records(verified)}});
    await fillIn();
    jest.useFakeTimers();
    await act(async () => void fireEvent.click(button()));
    if (hasLeft) mockNavigation.isFocused = () => false;
    await act(() => jest.advanceTimersByTimeAsync(20_000));
    jest.useRealTimers();
    expect(mockWrite).toHaveBeenCalledTimes(answers.length);
    expect(mockWrite.mock.calls[0][0].data[1]).toMatchObject({
      account_number: '501001234',
      ifsc_code: 'KNKB0000411',
      bank_account_type: 'savings',
    });
    expect(mockOpenNextStep).toHaveBeenCalledTimes(goesOn ? 1 : 0);
  },
);
