import {act, cleanup, fireEvent, screen, waitFor} from '@testing-library/react';
import type {WebViewProps} from '#/platform/webViewTypes';
import {useOnMount} from '#/state/hooks';
import type {RootState} from '#/state/store';
import {renderScreen} from '#/testing/renderScreen';
import {SUCCESS} from '../mandate/constants';
import {endRegistration} from '../mandate/registration';
import {MandateWizard} from './MandateWizard';

let mockDetails: object = {registrable_mandates: [{type: 'paper_mandate'}]};
jest.mock('#/features/portfolio/api', () => ({
  ...jest.requireActual('#/features/portfolio/api'),
  getPaymentGatewayDetailsForSip: async () => ({status: 200, data: {data: {mandate_details: mockDetails}}}),
}));
jest.mock('#/features/transactions/loadAfterOrder');
const mockStatus = jest.fn();
jest.mock('../mandate/api', () => ({
  eMandateDetail: async () => ({data: {id: '1'}}),
  eMandateInstructions: async () => ({data: {payment_gateway_url: 'https://bank.example/'}}),
  bseEMandateDetail: async () => ({data: {data: {id: '1'}}}),
  bseEMandateInstructions: async () => ({data: {data: {authentication_url: 'https://exchange.example/'}}}),
  bseEMandateStatus: () => mockStatus(),
}));
const mockOpened = jest.fn();
let mockPage: WebViewProps;
function MockPage(props: WebViewProps) {
  'use no memo';
  mockPage = props;
  useOnMount(mockOpened);
  return null;
}
jest.mock('#/platform/webView', () => ({WebView: (props: WebViewProps) => <MockPage {...props} />}));

const userDetailsResponse = {
  members: [
    {id: 'member-vikram', display_name: 'Vikram Rao'},
    {id: 'member-asha', display_name: 'Asha Rao'},
  ],
} as RootState['user']['userDetailsResponse'];
const mandateParams = {investorId: 'member-vikram', productAccountId: '', flow: 'signup'};

test('a sign-up that was left doesn’t put its member in the place of the one who invests', async () => {
  await renderScreen('mandate_registration', MandateWizard, {
    params: {investorId: 'member-asha', flow: 'invest'},
    state: {user: {userDetailsResponse}, signUp: {mandateParams}},
  });
  await screen.findByText('for Asha Rao');
});

test('after a sign-up it goes on with the registration, and the next opening isn’t that member’s', async () => {
  const {store, opened} = await renderScreen('mandate_registration', MandateWizard, {
    state: {
      user: {userDetailsResponse},
      signUp: {isSignupInProgress: true, mandateParams},
    },
  });
  await screen.findByText('for Vikram Rao');
  act(() => endRegistration(SUCCESS));
  fireEvent.click(await screen.findByTestId('mandate-status-continue'));
  expect(opened).toMatchObject([{name: 'open_invest_account'}]);
  cleanup();
  expect(store.getState().signUp).toMatchObject({isMandateCreated: true, mandateParams: {flow: ''}});
});

/** Goes to the page on which the investor approves the mandate. */
async function openPage(fee_mode?: string) {
  mockOpened.mockClear();
  mockDetails = {registrable_mandates: [{type: 'e_mandate'}]};
  const members = userDetailsResponse?.members?.map(member => ({...member, fee_mode}));
  await renderScreen('mandate_registration', MandateWizard, {
    params: {investorId: 'member-asha', flow: 'invest'},
    state: {user: {userDetailsResponse: {members} as typeof userDetailsResponse}},
  });
  fireEvent.click(await screen.findByTestId('e-mandate-initiated'));
  await waitFor(() => expect(mockOpened).toHaveBeenCalled());
}

test('the service is asked for a mandate whose page the phone has ended: the investor may have approved it', async () => {
  await openPage();
  mockDetails = {mandate_max_amount: 100_000};
  act(() => mockPage.onGone?.());
  await screen.findByText('Mandate Registered Successfully');
});

test('so is the exchange, and without an answer its page isn’t opened a second time', async () => {
  await openPage('advisory');
  mockStatus.mockRejectedValueOnce(new Error('No answer'));
  await act(async () => mockPage.onGone?.());
  expect(mockStatus).toHaveBeenCalledTimes(1);
  expect(mockOpened).toHaveBeenCalledTimes(1);

  mockStatus.mockResolvedValueOnce({data: {data: {status: 'exported'}}});
  fireEvent.click(screen.getByRole('button', {name: 'Close'}));
  await screen.findByText(/expected to be completed within 48 hours/);
});
