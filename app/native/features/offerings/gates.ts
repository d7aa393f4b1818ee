import {NOMINEE_STATUS, REQUIRED_NOMINEE_KEYS} from '#/domain/investConstants';
import type {Maybe} from '#/domain/maybe';
import {accountOf} from '#/domain/members';
import type {Contact, ProductAccount} from '#/features/portfolio/user/userRecords';
import type {DetailedFinances} from '#/features/portfolio/wealth/udsRecords';
import {KIND, REGISTRATION_STATUS} from '#/features/registration/constants';
import {recordIn} from '#/features/registration/records';
import {HTTPStatusCodes} from '#/services/client';
import {FEATURE_NAMES, getFeatureFlagValue, isRegistrationStatusInitiated} from '#/services/featureFlags';
import {getState, type RootState} from '#/state/store';

type NomineeGate = {showNomineeModal: boolean; canSkipNominee: boolean};
type OtpErrorText = {msg: string; ref: 'otp' | 'other'};

/** When a registration has just ended, its own record says so before the profile does. */
function registrationStatusOf({signUp}: RootState, {member_id, registration_status}: ProductAccount) {
  const isTheirs = signUp.memberId === member_id && registration_status === REGISTRATION_STATUS.INITIATED;
  const record = isTheirs ? recordIn(signUp.registrationResponse, KIND.PRODUCT_ACCOUNT) : undefined;
  return record?.registration_status || registration_status;
}

/**
 * Whether an account can invest now, and if not, the reason, if one is known. `isUnfinished` means that the registration is
 * to be completed first. Investors who pick their own funds don't need the right to recommendations.
 */
export function investGate(state: RootState, account: ProductAccount | undefined, isOwnChoice: boolean) {
  if (!account?.member_id) return {isOpen: false, isUnfinished: false, reason: ''};
  const {id, member_id} = account;
  const invest = getFeatureFlagValue(FEATURE_NAMES.INVEST, member_id, id, state);
  const advice = isOwnChoice
    ? {isEnabled: true, reason: ''}
    : getFeatureFlagValue(FEATURE_NAMES.FUND_RECOMMENDATION, member_id, id, state);
  const registration = isRegistrationStatusInitiated(registrationStatusOf(state, account));
  const isOpen = invest.isEnabled && advice.isEnabled && !registration.reason;
  return {
    isOpen,
    isUnfinished: invest.isEnabled && !!registration.reason,
    reason: isOpen ? '' : invest.reason || advice.reason || registration.reason,
  };
}

/** Whether anybody may look for funds to invest in: the fund itself offers to finish the registration. */
export function isInvestAllowedForMember(
  memberId: Maybe<string>,
  productAccountId: Maybe<string>,
  isInvestDIY: Maybe<boolean> = false,
) {
  const state = getState();
  const account = accountOf(state, memberId, productAccountId);
  const {isOpen, isUnfinished} = investGate(state, account, !!isInvestDIY);
  return isOpen || isUnfinished;
}

export const getApprovedNominees = (productAccountId: Maybe<string>) =>
  getState().user.productAccountDetailsResponse[productAccountId ?? '']?.nominees?.filter(
    ({status}) => status === NOMINEE_STATUS.APPROVED,
  ) ?? [];

/** Whether the account has no nominee, or one with a blank where the regulator now wants an entry. */
export function getIfNomineeWithNewFieldsDiscrepancy(productAccountId: Maybe<string>) {
  const nominees = getApprovedNominees(productAccountId);
  return (
    !nominees.length ||
    nominees.some(nominee => REQUIRED_NOMINEE_KEYS.some(key => nominee[key] === null || nominee[key] === ''))
  );
}

/** The nominees can wait only while no new folio is opened and the registrar knows the investor's contacts. */
export function shouldRedirectToNomineePageHelper(productAccountId: Maybe<string>): NomineeGate {
  const showNomineeModal = getIfNomineeWithNewFieldsDiscrepancy(productAccountId);
  const {funds_status, email_discrepant, phone_number_discrepant} = getState().otp;
  const isBlocked =
    funds_status?.some(({invested}) => !invested) || email_discrepant || phone_number_discrepant;
  return {showNomineeModal, canSkipNominee: showNomineeModal && !isBlocked};
}

/** `error` is the service's first text, in lower case. */
export const checkErrorForSendOTPViaMW = (error: Maybe<string>, status: Maybe<number>): OtpErrorText =>
  status !== HTTPStatusCodes.INTERNAL_SERVER_ERROR && error?.includes('incorrect otp')
    ? {msg: 'Invalid OTP, please enter correct OTP', ref: 'otp'}
    : {msg: 'Please try again after sometime.', ref: 'other'};

/** A plan can be closed when it is empty, has no SIP, and the planning service knows it. */
export const canClose = (
  currentValue: Maybe<number | string>,
  sips: Maybe<readonly unknown[]>,
  planId: Maybe<string>,
) => ({isCurrentValueZero: Number(currentValue) === 0 && !sips?.length, isPlanId: !!planId});

export const getContact = (contacts: Maybe<readonly Contact[]>, type: string, onlyPrimary = false) =>
  contacts?.filter(({contact_type, is_primary}) => contact_type === type && (!onlyPrimary || is_primary)) ??
  [];

export const getPlanId = (
  plans: Maybe<readonly {code: string; plan_id?: Maybe<string>}[]>,
  offeringCode: Maybe<string>,
) => plans?.find(({code}) => code === offeringCode)?.plan_id ?? null;

export const getInvestmentsByProductAccountId = (
  productAccountId: Maybe<string>,
  user: Maybe<Pick<DetailedFinances, 'financial'>>,
) =>
  user?.financial?.investments?.instrument_account_holdings?.filter(
    ({product_account_id}) => product_account_id === productAccountId,
  );
