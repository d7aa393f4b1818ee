import {useRef, useState} from 'react';
import {EMAIL, INDIA_REGIONAL_CODE, MOBILE_NUMBER, OTP_FIELDS, PHONE} from '#/domain/accountConstants';
import {isNumberOnly} from '#/domain/validators';
import type {Member} from '#/features/portfolio/user/userRecords';
import type {RequestFailure} from '#/services/requestThunk';
import type {IsCurrent} from '#/state/guard';
import {useOnMount} from '#/state/hooks';
import {getState} from '#/state/store';
import {useGuard, useOnePress} from '#/state/useGuard';
import {foliosOfAccount, getFolioListByMemberId} from './account';
import {createNft, expireNft, submitNft, verifyNftOtp} from './api';
import type {NftDetails} from './records';
import {refusalOf, shouldExpireNft} from './states';
import {useExpiry} from './useExpiry';

type Change = {
  type: 'phone' | 'email';
  member: Member;
  accountId: string;
  /** The contact that is registered now. */
  contact: string;
  /** Filed at once, without a form. */
  newContact?: string;
  /** An earlier request that has to expire first. */
  unfinished?: NftDetails | null;
  onConfirmed: () => void;
};

const isWhole = (code: string) => code.length === OTP_FIELDS && isNumberOnly(code);

/** Files a new contact, and confirms it with the codes that the service sends: to the old contact, then to the new. */
export function useContactRequest(change: Change) {
  const {newContact, unfinished, onConfirmed} = change;
  const guard = useGuard({inBackground: true});
  const requestId = useRef<Promise<string | undefined>>(undefined);
  const [filed, setFiled] = useState(newContact);
  const [refusal, setRefusal] = useState('');
  const [isCurrentVerified, setCurrentVerified] = useState(false);
  const [otp, setOtp] = useState('');
  const latest = useRef('');
  const [codeError, setCodeError] = useState('');

  const endUnfinished = useExpiry(async () => {
    if (unfinished && shouldExpireNft(unfinished)) await expireNft({nft_id: unfinished.id, data: {}});
  });

  function begin(wanted: string) {
    setRefusal('');
    requestId.current = fileAfter(endUnfinished(), change, wanted, guard.begin()).then(
      id => {
        if (id) setFiled(wanted);
        return id;
      },
      failure => void setRefusal(refusalOf(failure)),
    );
    return requestId.current;
  }

  useOnMount(() => {
    if (newContact) begin(newContact);
  });

  const [file, isFiling] = useOnePress((_, wanted: string) => begin(wanted));

  const [verify, isVerifying] = useOnePress(async (isCurrent, code: string) => {
    // The code may be here before the answer that names its request.
    const nft_id = await requestId.current;
    if (!nft_id || !isCurrent()) return undefined;
    const context = `Verify OTP for ${isCurrentVerified ? 'new' : 'current'} contact`;
    const check = (typed: string): Promise<(() => void) | undefined> =>
      verifyNftOtp({nft_id, data: {api_version: '1.0', context, data: {otp: typed}}}).then(
        ({data}) => {
          setOtp('');
          if (!data.data.otp?.required) return onConfirmed;
          setCurrentVerified(true);
          return undefined;
        },
        (failure: RequestFailure) => {
          // Another one may have been typed meanwhile.
          const corrected = latest.current;
          if (corrected !== typed && isWhole(corrected) && isCurrent()) return check(corrected);
          // Without an answer the same code may be sent once more.
          if (failure.status) setCodeError(refusalOf(failure));
          return undefined;
        },
      );
    return check(code);
  });

  function changeOtp(code: string) {
    latest.current = code;
    setOtp(code);
    setCodeError(code === '' || isNumberOnly(code) ? '' : 'Incorrect OTP');
    if (isWhole(code)) verify(code);
  }

  return {
    file,
    isFiling,
    /** The new contact, once codes are asked for. */
    filed,
    message: refusal || codeError,
    clearRefusal: () => setRefusal(''),
    isCurrentVerified,
    otp,
    changeOtp,
    verify: () => verify(otp),
    isVerifying,
  };
}

async function fileAfter(
  expiry: unknown,
  {type, member, accountId, contact, newContact}: Change,
  wanted: string,
  isCurrent: IsCurrent,
) {
  await expiry;
  if (!isCurrent()) return undefined;
  const isPhone = type === PHONE;
  const holdings = getState().uds.investmentList;
  const created = await createNft({
    context: `Create NFT - ${type}`,
    data: {
      nft_type: type,
      member_id: member.id,
      // The login's new number is for all of the member's investments.
      folios: newContact
        ? getFolioListByMemberId(member.id, holdings)
        : foliosOfAccount(member, accountId, holdings),
      ...(isPhone ? {mobile: contact} : {email: contact}),
      item: {
        kind: 'contact',
        communication_id: wanted,
        contact_type: isPhone ? MOBILE_NUMBER : EMAIL,
        ...(isPhone && {region_code: INDIA_REGIONAL_CODE}),
      },
    },
  });
  return isCurrent() ? (await submitNft({nft_id: created.data.data.id, data: {}})).data.data.id : undefined;
}
