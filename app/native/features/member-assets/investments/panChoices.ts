import {getMemberById, getProductAccounts} from '#/domain/members';
import type {Member} from '#/features/portfolio/user/userRecords';
import {APPROVED_KYC_STATUS} from '#/features/registration/constants';
import {isMinorAccount} from '#/features/registration/status';

const mayTakePan = ({date_of_birth, masked_pan, kyc_status}: Member) =>
  !(date_of_birth && isMinorAccount(date_of_birth, false)) &&
  !(masked_pan && APPROVED_KYC_STATUS.includes(kyc_status ?? ''));

/** The fund accounts of adults who don't have a confirmed PAN yet. */
export const panChoices = (members: Member[]) =>
  getProductAccounts('MF', members).flatMap(({id, member_id}) => {
    const member = getMemberById(members, member_id);
    return member && mayTakePan(member) ? [{key: id, member}] : [];
  });

export const maskPan = (pan: string) => `${pan.slice(0, 2)}xxxx${pan.slice(6)}`;
