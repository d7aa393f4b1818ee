import {act, cleanup, fireEvent, screen} from '@testing-library/react';
import type {RootState} from '#/state/store';
import {renderScreen} from '#/testing/renderScreen';
import {SUCCESS} from '../mandate/constants';
import {endRegistration} from '../mandate/registration';
import {MandateWizard} from './MandateWizard';

jest.mock('#/features/portfolio/api', () => ({
  ...jest.requireActual('#/features/portfolio/api'),
  getPaymentGatewayDetailsForSip: async () => ({
    status: 200,
    data: {data: {mandate_details: {registrable_mandates: [{type: 'paper_mandate'}]}}},
  }),
}));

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
