import {FEE_MODE_DISTRIBUTION} from '#/domain/accountConstants';
import type {Member, UserDetails} from '#/features/portfolio/user/userRecords';
import {KIND} from '#/features/registration/constants';
import type {RegistrationUpdateRequest} from '#/features/registration/records';
import {chargeBeeIntegration, MEMBER_ID_PLACEHOLDER, PricingPlanTypes} from './constants';

/** A family's plan is for several persons; a member without a PAN counts as one of their own. */
export function getPlanType(plan: string | undefined, members: readonly Member[] | null | undefined) {
  const persons = new Set(members?.map(member => member.pan_hash || member));
  return plan || persons.size > 1 ? PricingPlanTypes.directFamily : PricingPlanTypes.direct;
}

export const getSubscriptionType = (feeMode: string | null | undefined) =>
  feeMode === FEE_MODE_DISTRIBUTION ? 'regular' : 'direct';

/** The plan that the investor is on, as it is shown. */
export const getPlanLabel = (subscription: UserDetails['subscription']) =>
  PricingPlanTypes[getSubscriptionType(subscription?.fee_mode)];

/** The card that is chosen until the investor picks one. */
export const getPreselectedPlan = (subscription: UserDetails['subscription']) =>
  subscription?.subscription_code ? getPlanLabel(subscription) : PricingPlanTypes.regular;

export const getIsPricingPageAlternateActive = () => false;

export function getUpdatedChargebeeIntegration(memberId: string) {
  const fill = (address: string) => address.replace(MEMBER_ID_PLACEHOLDER, () => memberId);
  const {kind, redirect_url, cancel_url} = chargeBeeIntegration;
  return {kind, redirect_url: fill(redirect_url), cancel_url: fill(cancel_url)};
}

export const REGULAR_PLAN_REQUEST: RegistrationUpdateRequest = {
  api_version: '1.0',
  context: 'Update subscription',
  data: [{kind: KIND.USER, subscription: {fee_mode: FEE_MODE_DISTRIBUTION, subscription_code: 'regular'}}],
};
