import {useState} from 'react';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {FEE_MODE_ADVISORY} from '#/domain/accountConstants';
import type {Member} from '#/features/portfolio/user/userRecords';
import {getTransactions} from '#/features/transactions/transactionsSlice';
import type {SavedSignature} from '#/platform/signatureTypes';
import {quietly} from '#/services/quietly';
import type {IsCurrent} from '#/state/guard';
import {guardPerson} from '#/state/guard';
import {useOnMount} from '#/state/hooks';
import {getState, useAppDispatch} from '#/state/store';
import {useGuard, useOnePress} from '#/state/useGuard';
import {SOMETHING_WENT_WRONG} from '../constants';
import {isInvalidOptError, moveToDirect} from '../memberClone';
import {LOADING_MESSAGES} from '../pricingContent';
import {reloadAfterMove} from '../reload';
import {invalidateStore, setErrorsMessageV2} from '../riaSlice';
import {isSipScheduledForTheInvestor} from '../steps';
import {useLoaderTexts} from './useLoaderTexts';
import {useSteps} from './useSteps';

/** Moves a member to direct funds after their signature. If they have SIPs, this needs a one-time password too. */
export function useMoveToDirect(member: Member, planType: string) {
  const dispatch = useAppDispatch();
  const toast = useToast();
  const {openStep} = useSteps();
  const whileOpen = useGuard({inBackground: true});
  const [stage, setStage] = useState<'signature' | 'otp' | 'error'>('signature');
  const [savedSignature, setSavedSignature] = useState<SavedSignature>();
  const [directId, setDirectId] = useState(member.fee_mode === FEE_MODE_ADVISORY ? member.id : undefined);
  const [isMoving, setIsMoving] = useState(false);
  useLoaderTexts(isMoving, LOADING_MESSAGES);

  useOnMount(() => () => void dispatch(invalidateStore()));

  const clearErrors = () => dispatch(setErrorsMessageV2([{message: '', reference: ''}]));

  async function move(isCurrent: IsCurrent, signature: SavedSignature, otp?: string) {
    const isSamePerson = guardPerson();
    const isOpen = whileOpen.begin();
    const {
      otpChannel: otp_channel,
      emailOrPhoneForOtp: otp_contact,
      otpTransactionId: otp_txn_id,
    } = getState().otp;
    const sip_migration_otp = otp ? {otp_channel, otp_contact, otp, otp_txn_id} : undefined;
    setIsMoving(true);
    clearErrors();
    const outcome = await moveToDirect({
      memberId: member.id,
      directId,
      signature,
      planType,
      sip_migration_otp,
    });
    if (!isSamePerson()) return;
    setIsMoving(false);
    setDirectId(outcome.directId);
    const {errors} = outcome;
    if (!errors && isCurrent()) return openStep('signature_capture_status', outcome.directId);
    if (errors && isOpen()) dispatch(setErrorsMessageV2(errors));
    if (errors && isInvalidOptError(errors)) return;
    if (errors) setStage('error');
    // The member may have been moved even if a later step failed.
    quietly(() => reloadAfterMove(outcome.directId));
  }

  const [submit, isSubmitting] = useOnePress(
    async (isCurrent, save: () => Promise<SavedSignature | undefined>) => {
      const signature = await save();
      if (!signature) return toast({message: 'Please sign in the box to continue'});
      setSavedSignature(signature);
      if (!isCurrent()) return;
      if (directId) return move(isCurrent, signature);
      const orders = await dispatch(getTransactions({isHandledErrorStatusCodes: true}));
      if (!isCurrent()) return;
      // SIPs may only move with the investor's one-time password. If they couldn't be loaded, don't assume that there are none.
      if (!getTransactions.fulfilled.match(orders)) return toast({message: SOMETHING_WENT_WRONG});
      if (isSipScheduledForTheInvestor(orders.payload.data, member.id)) setStage('otp');
      else await move(isCurrent, signature);
    },
  );

  const [confirm] = useOnePress(
    async (isCurrent, otp?: string) => savedSignature && move(isCurrent, savedSignature, otp),
  );

  return {stage, submit, isSubmitting, confirm, clearErrors, canRetry: !!directId};
}
