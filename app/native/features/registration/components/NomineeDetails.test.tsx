import {fireEvent, render, screen} from '@testing-library/react';
import {PortalProvider} from 'react-native-teleport';
import {Provider} from 'react-redux';
import {store} from '#/shell/store';
import {answerRegistration} from '#/testing/answerRegistration';
import {NOMINEE_DOCUMENT_TYPE} from '../constants';
import type {NomineeEntry} from '../records';
import {callPickList, signUpActions} from '../slice';
import {NomineeDetails} from './NomineeDetails';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
jest.mock('../hooks/useSignupBack', () => ({useSignupBack: () => {}}));
jest.mock('../api');

const son: NomineeEntry = {
  fullName: 'Arun Rao',
  relationshipWithAccHolder: 'Son',
  dob: 'Jan 01, 2020',
  isMinor: true,
  guardianName: '',
  relationshipWithNominee: 'Mother',
  nomineeEmail: 'arun@example.com',
  nomineeMobile: '9876543210',
  gender: 'Male',
  selectedDocumentType: NOMINEE_DOCUMENT_TYPE[0],
  nomineePAN: 'ABCPR1234K',
  dl: '',
  aadhar: '',
  address: '12 MG Road',
  pincode: '411001',
  city: ['Pune'],
  selectedCity: {label: 'Pune', value: 'Pune', key: '0'},
  stateName: 'Maharashtra',
  countryAddress: 'India',
};

const field = (label: string) => screen.getByLabelText<HTMLInputElement>(label);
const type = (label: string, value: string) => fireEvent.change(field(label), {target: {value}});
const button = () => screen.getByTestId<HTMLButtonElement>('button-add-nominee-details');
const onDismiss = jest.fn();

beforeEach(() => {
  onDismiss.mockClear();
  const investor = [
    {kind: 'member', id: 'm1', first_name: 'Asha Rao'},
    {kind: 'pan', account_number: 'ABCPA1234K'},
  ];
  answerRegistration(investor);
  const lists = {
    data: {items: [{kind: 'guardian_relationship', items: [{code: 'mother', label: 'Mother'}]}]},
  };
  store.dispatch(callPickList.fulfilled(lists as never, ''));
  store.dispatch(signUpActions.setNomineeDetails([son, {...son, fullName: 'Ila Rao'}]));
  render(
    <Provider store={store}>
      <PortalProvider>
        <NomineeDetails historyNominee={son} onDismiss={onDismiss} />
      </PortalProvider>
    </Provider>,
  );
});

test('a child needs a guardian; whoever is refused stays in the form, and a change keeps its place', () => {
  expect(button().disabled).toBe(true);
  type('Guardian Name', 'arunrao');
  fireEvent.click(button());
  expect(screen.getByRole('alert').textContent).toContain("cannot be same as the guardian's name");
  expect(document.activeElement).toBe(field('Guardian Name'));
  type('Guardian Name', 'Asha Rao');
  type('ID number', 'abcpa 1234k');
  fireEvent.click(button());
  expect(screen.getByRole('alert').textContent).toContain("cannot be the same as investor's PAN");
  expect(onDismiss).not.toHaveBeenCalled();

  type('ID number', 'abcpr 1234k');
  const address = screen.getByPlaceholderText(/address/i);
  fireEvent.change(address, {target: {value: '   '}});
  expect(button().disabled).toBe(true);
  fireEvent.change(address, {target: {value: ' 12 MG Road '}});
  type('Nominee Full Name', ' Arun  R Rao ');
  type('Nominee Full Name', 'Arun R Rao 2');
  fireEvent.click(button());
  expect(onDismiss).toHaveBeenCalled();
  expect(store.getState().signUp.nomineeList).toMatchObject([
    {
      fullName: 'Arun R Rao',
      nomineePAN: 'ABCPR1234K',
      guardianName: 'Asha Rao',
      address: '12 MG Road',
      stateName: 'Maharashtra',
    },
    {fullName: 'Ila Rao'},
  ]);
});

test.each([
  ['PAN', 'ABCDE12345', 'Enter a valid PAN', false],
  ['Driving License Number', 'MH1420110062', '', false],
  ['Driving License Number', 'MH14 20110062821', '', true],
  ['Driving License Number', 'MH14201100628219', 'Enter a valid driving license number', false],
  ['Last 4 digits of Aadhar', '0123', '', false],
  ['Last 4 digits of Aadhar', '4321', '', true],
])('as %s, %s is told "%s" and accepted: %s', (paper, number, message, isAccepted) => {
  type('Guardian Name', 'Asha Rao');
  if (paper !== 'PAN') fireEvent.click(screen.getByText(paper));
  expect(field('ID number').value).toBe(paper === 'PAN' ? son.nomineePAN : '');
  type('ID number', number);
  expect(screen.queryByRole('alert')?.textContent.trim() ?? '').toBe(message);
  expect(button().disabled).toBe(!isAccepted);
});
