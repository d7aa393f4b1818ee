import {DISTRIBUTION_FEE_MODE, PORTFOLIO_AUDIT, TRACK} from '#/domain/accountConstants';
import {PRODUCTS} from '#/domain/investConstants';
import {getAllMembersSelector, getProductAccounts} from '#/domain/members';
import {isMinor} from '#/domain/utilities';
import type {Member} from '#/features/portfolio/user/userRecords';
import {isSet} from '#/state/linkTexts';
import {getState} from '#/state/store';
import {getAlternateAccountForMember} from './alternateAccount';
import {investGate} from './gates';
import type {InvestParams} from './nextRoutes';

export type AccountChoice = ReturnType<typeof getAccountChoices>[number];

/** The family's mutual-fund accounts, with what keeps each from being chosen. */
export const getAccountChoices = ({flow, isInvestDIY}: InvestParams) =>
  getAllMembersSelector(getState()).flatMap(member =>
    getProductAccounts(PRODUCTS.MF, [member]).map(account => {
      const gate = investGate(getState(), account, isSet(isInvestDIY));
      const isTooYoung = flow === PORTFOLIO_AUDIT && isMinor(member.date_of_birth, 'YYYY-MM-DD');
      const isShut = !gate.isOpen && !gate.isUnfinished;
      return {...gate, account, member, disabled: flow !== TRACK && (isTooYoung || isShut)};
    }),
  );

/** A subscriber's member who is still on the regular plan, and has no twin on the direct one. */
export const canSwitchToDirect = ({id, fee_mode, pan_hash}: Member) =>
  getState().user.isAdvisory &&
  fee_mode === DISTRIBUTION_FEE_MODE &&
  (pan_hash === null || getAlternateAccountForMember(id).memberId === id);
