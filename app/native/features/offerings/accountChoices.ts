import {DISTRIBUTION_FEE_MODE, PORTFOLIO_AUDIT, TRACK} from '#/domain/accountConstants';
import {PRODUCTS} from '#/domain/investConstants';
import {getAllMembersSelector, getProductAccounts} from '#/domain/members';
import {isMinor} from '#/domain/utilities';
import type {Member, ProductAccount} from '#/features/portfolio/user/userRecords';
import {FEATURE_NAMES, getFeatureFlagValue, isRegistrationStatusInitiated} from '#/services/featureFlags';
import {getState} from '#/state/store';
import {getAlternateAccountForMember} from './alternateAccount';
import type {InvestParams} from './nextRoutes';

export type AccountChoice = {
  account: ProductAccount;
  member: Member;
  /** Its registration is to be completed first. */
  isUnfinished: boolean;
  /** Nothing stands in the way. */
  isClear: boolean;
  disabled: boolean;
  /** What stands in the way, as far as anybody says. */
  reason: string;
};

/** The family's mutual-fund accounts, with what keeps each from being chosen. */
export const getAccountChoices = ({flow, isInvestDIY}: InvestParams): AccountChoice[] =>
  getAllMembersSelector(getState()).flatMap(member =>
    getProductAccounts(PRODUCTS.MF, [member]).map(account => {
      const invest = getFeatureFlagValue(FEATURE_NAMES.INVEST, member.id, account.id);
      const advice = getFeatureFlagValue(FEATURE_NAMES.FUND_RECOMMENDATION, member.id, account.id);
      const registration = isRegistrationStatusInitiated(account.registration_status);
      const isUnfinished = !!registration.reason;
      const isAllowed = invest.isEnabled && (advice.isEnabled || !!isInvestDIY);
      const isClear = isAllowed && !isUnfinished;
      const isTooYoung = flow === PORTFOLIO_AUDIT && isMinor(member.date_of_birth, 'YYYY-MM-DD');
      const canRegister = invest.isEnabled && isUnfinished;
      return {
        account,
        member,
        isUnfinished,
        isClear,
        disabled: flow !== TRACK && (isTooYoung || !(isAllowed || canRegister)),
        reason: isClear ? '' : invest.reason || advice.reason || registration.reason,
      };
    }),
  );

/** A subscriber's member who is still on the regular plan, and has no twin on the direct one. */
export const canSwitchToDirect = ({id, fee_mode, pan_hash}: Member) =>
  getState().user.isAdvisory &&
  fee_mode === DISTRIBUTION_FEE_MODE &&
  (pan_hash === null || getAlternateAccountForMember(id).memberId === id);
