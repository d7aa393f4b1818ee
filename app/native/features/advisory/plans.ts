import {FEE_MODE_DISTRIBUTION} from '#/domain/accountConstants';
import type {Member, UserDetails} from '#/features/portfolio/user/userRecords';
import {KIND} from '#/features/registration/constants';
import type {RegistrationUpdateRequest} from '#/features/registration/records';
import {chargeBeeIntegration, MEMBER_ID_PLACEHOLDER, PricingPlanTypes} from './constants';

/**
 * With more than one person it is a family's plan. Members with the same PAN are one person; one without a
 * PAN counts separately.
 */
export function getPlanType(plan: string | undefined, members: readonly Member[] | null | undefined) {
  const persons = new Set(members?.map(member => member.pan_hash || member));
  return plan || persons.size > 1 ? PricingPlanTypes.directFamily : PricingPlanTypes.direct;
}

export const getSubscriptionType = (feeMode: string | null | undefined) =>
  feeMode === FEE_MODE_DISTRIBUTION ? 'regular' : 'direct';

/** The label of the investor's present plan. */
export const getPlanLabel = (subscription: UserDetails['subscription']) =>
  PricingPlanTypes[getSubscriptionType(subscription?.fee_mode)];

/** The plan that is selected at first. */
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
