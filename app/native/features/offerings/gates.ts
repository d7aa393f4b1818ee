import {NOMINEE_STATUS, REQUIRED_NOMINEE_KEYS} from '#/domain/investConstants';
import type {Maybe} from '#/domain/maybe';

import type {Contact} from '#/features/portfolio/user/userRecords';
import type {DetailedFinances} from '#/features/portfolio/wealth/udsRecords';
import {HTTPStatusCodes} from '#/services/client';
import {FEATURE_NAMES, getFeatureFlagValue} from '#/services/featureFlags';
import {getState} from '#/state/store';

type NomineeGate = {showNomineeModal: boolean; canSkipNominee: boolean};
type OtpErrorText = {msg: string; ref: 'otp' | 'other'};

/** Who picks their own funds needs no recommendation. */
export function isInvestAllowedForMember(
  memberId: Maybe<string>,
  productAccountId: Maybe<string>,
  isInvestDIY: Maybe<boolean> = false,
) {
  if (!memberId || !productAccountId) return false;
  const isOn = (feature: string) => getFeatureFlagValue(feature, memberId, productAccountId).isEnabled;
  return isOn(FEATURE_NAMES.INVEST) && (!!isInvestDIY || isOn(FEATURE_NAMES.FUND_RECOMMENDATION));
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
