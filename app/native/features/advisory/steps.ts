import dayjs from 'dayjs';
import {DEFAULT_USER_NAME, FEE_MODE_ADVISORY, FEE_MODE_DISTRIBUTION} from '#/domain/accountConstants';
import type {Maybe} from '#/domain/maybe';
import {isMinor} from '#/domain/utilities';
import {isScheduledSip, type TransactionList} from '#/features/portfolio/transactionRecords';
import type {Member, UserDetails} from '#/features/portfolio/user/userRecords';
import {TimelineContent, timelineTemplate} from './constants';

type Subscription = UserDetails['subscription'];

export type SubscriptionStep =
  'direct_account' | 'advisory_agreement' | 'pricing_payment_page' | 'signature_capture' | 'splash_screen';

type Skips = {shouldSkipPaymentCheck?: boolean; shouldSkipAgreement?: boolean};

export const isMinorMember = (member: Maybe<Member>) => isMinor(member?.date_of_birth, 'YYYY-MM-DD');

/** Whether the subscription was paid and hasn't expired. */
export const isPaid = (subscription: Subscription) =>
  !!subscription?.start_at && !(subscription.end_at && dayjs(subscription.end_at).isBefore(dayjs()));

export function getNextStepForRIA(
  member: Maybe<Member>,
  subscription: Subscription,
  {shouldSkipPaymentCheck = false, shouldSkipAgreement = false}: Skips = {},
): SubscriptionStep {
  if (!isMinorMember(member) && !shouldSkipAgreement && !member?.advisory_agreement_signed_at)
    return member?.first_name === DEFAULT_USER_NAME || !member?.pan_hash
      ? 'direct_account'
      : 'advisory_agreement';
  if (!shouldSkipPaymentCheck && !isPaid(subscription)) return 'pricing_payment_page';
  return member?.fee_mode === FEE_MODE_ADVISORY ? 'splash_screen' : 'signature_capture';
}

/** The step for somebody who comes back. A move isn't complete until signature and plan are recorded, so they must sign again. */
export function getStepToResume(member: Maybe<Member>, subscription: Subscription, skips?: Skips) {
  const step = getNextStepForRIA(member, subscription, skips);
  return step === 'splash_screen' && subscription?.fee_mode === FEE_MODE_DISTRIBUTION
    ? 'signature_capture'
    : step;
}

type Progress = {
  member: Maybe<Member>;
  subscription: Subscription;
  isMandateSuccess?: boolean;
  isSipUpdated?: boolean;
  options?: {
    shouldSkipPaymentCheck?: boolean;
    shouldSkipSIPCheck?: boolean;
    shouldSkipMandateCheck?: boolean;
    canIgnoreMandate?: boolean;
  };
};

export function updateTimelineContent({
  member,
  subscription,
  isMandateSuccess,
  isSipUpdated,
  options = {},
}: Progress) {
  const {
    shouldSkipPaymentCheck,
    shouldSkipSIPCheck,
    shouldSkipMandateCheck,
    canIgnoreMandate = true,
  } = options;
  const isLeftOut: Record<string, boolean | undefined> = {
    [TimelineContent.CONFIRM_SIP_UPDATE]: shouldSkipSIPCheck,
    [TimelineContent.RE_REGISTER_BANK_MANDATE]: canIgnoreMandate,
  };
  const isDone: Record<string, boolean | undefined> = {
    [TimelineContent.E_SIGN_ADVISORY_AGREEMENT]: member?.advisory_agreement_signed_at !== null,
    [TimelineContent.PAYMENT_TENURE]: shouldSkipPaymentCheck || subscription?.start_at !== null,
    [TimelineContent.CONFIRM_SIP_UPDATE]: isSipUpdated,
    [TimelineContent.E_SIGN_ACCOUNT_OPENING]: member?.fee_mode === FEE_MODE_ADVISORY,
    [TimelineContent.RE_REGISTER_BANK_MANDATE]: shouldSkipMandateCheck || isMandateSuccess,
  };
  return timelineTemplate
    .filter(({content}) => !isLeftOut[content])
    .map(({content}) => ({content, isComplete: !!isDone[content]}));
}

export const isSipScheduledForTheInvestor = (answer: Maybe<TransactionList>, investorId: Maybe<string>) =>
  !!answer?.transactions?.some(one => isScheduledSip(one) && one.investor_id === investorId);

/** The third slide is only for investors with holdings here. A fourth would be only for those with SIPs. */
export const getSplashScreenData = <Slide>(
  slides: readonly Slide[],
  {isAumPresent, isSipScheduled}: {isAumPresent?: boolean; isSipScheduled?: boolean},
) => slides.filter((_, place) => (place !== 2 || isAumPresent) && (place !== 3 || isSipScheduled));
