import {screen, waitFor} from '@testing-library/react';
import {advisoryAgreementDetailsApi, chargebeeURLApi, userDetailsApi} from '#/features/portfolio/api';
import {SessionStore} from '#/services/sessionStore';
import {renderScreen} from '#/testing/renderScreen';
import {AdvisoryAgreement} from './AdvisoryAgreement';
import {PricingPaymentPage} from './PricingPaymentPage';

jest.mock('#/features/portfolio/api');

const profile = {
  id: 'user',
  lead_id: 'lead',
  members: [{id: 'asha'}, {id: 'ravi'}],
  subscription: {fee_mode: 'distribution'},
};
const arrival = {params: {member_id: 'ravi'}, state: {user: {userDetailsResponse: profile}}};
const answers = (api: unknown, data: unknown) =>
  (api as jest.Mock).mockResolvedValue({status: 200, data: {data}});

beforeEach(() => SessionStore.setItem('cookie_direct_intent', 'webinar'));

test('somebody who comes from a webinar gets their agreement without pressing anything', async () => {
  answers(
    advisoryAgreementDetailsApi,
    profile.members.map(({id}) => ({member_id: id, status: 'pending', url: `https://sign.test/${id}`})),
  );
  const {opened} = await renderScreen('advisory_agreement', AdvisoryAgreement, arrival);
  await waitFor(() =>
    expect(opened).toMatchObject([{name: 'landing_page', params: {uri: 'https://sign.test/ravi'}}]),
  );
});

test('and a checkout for the first period, with all periods to choose from when they come back', async () => {
  answers(userDetailsApi, profile);
  answers(chargebeeURLApi, {attributes: {url: 'https://pay.test'}});
  const {opened} = await renderScreen('pricing_payment_page', PricingPaymentPage, arrival);
  await waitFor(() => expect(opened).toMatchObject([{name: 'direct_payment_page'}]));
  expect(jest.mocked(chargebeeURLApi).mock.calls).toMatchObject([
    [{data: {plan_id: 'Direct-Plan-2025-INR-Every-6-months'}}],
  ]);
  screen.getByText('1 year');
});
