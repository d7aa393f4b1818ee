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
  members: [{id: 'member-vikram', display_name: 'Vikram Rao'}],
} as RootState['user']['userDetailsResponse'];

test('after a sign-up it goes on with the registration, and the next opening isn’t that member’s', async () => {
  const {store, opened} = await renderScreen('mandate_registration', MandateWizard, {
    state: {
      user: {userDetailsResponse},
      signUp: {
        isSignupInProgress: true,
        mandateParams: {investorId: 'member-vikram', productAccountId: '', flow: 'signup'},
      },
    },
  });
  await screen.findByText('for Vikram Rao');
  act(() => endRegistration(SUCCESS));
  fireEvent.click(await screen.findByTestId('mandate-status-continue'));
  expect(opened).toMatchObject([{name: 'open_invest_account'}]);
  cleanup();
  expect(store.getState().signUp).toMatchObject({isMandateCreated: true, mandateParams: {flow: ''}});
});
