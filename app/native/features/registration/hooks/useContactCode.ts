import {useRef, useState} from 'react';
import {withLoader} from '#/components/overlay/useLoader';
import {OTP_FIELDS} from '#/domain/accountConstants';
import {isNumberOnly} from '#/domain/validators';
import type {UserUpdate} from '#/features/portfolio/api';
import {updateUserDetails} from '#/features/portfolio/user/userActions';
import {userActions} from '#/features/portfolio/user/userSlice';
import {callProfileSendOtp} from '#/features/profile/profileSendOtpSlice';
import {type Failure, HTTPStatusCodes, HttpRequest} from '#/services/client';
import {reasonOf} from '#/services/requestThunk';
import {createAttempts, guardPerson} from '#/state/guard';
import {asPress} from '#/state/presses';
import {getState, useAppDispatch} from '#/state/store';
import {codeRequest, contactUpdate, isContactTaken, isVerified, type NewContact} from '../contactRequests';

type Owner = {
  /** The service sends no code to this contact; the message says why. */
  onRefused: () => void;
  /** The contact is the investor's now, and the session's tokens say so. */
  onVerified?: () => Promise<void>;
  /** Covers the screen while the service is asked. */
  hasLoader?: boolean;
  /** The code is verified by a press, not by its sixth character. */
  waitsForPress?: boolean;
  /** A contact of another account counts only once the investor has said whether to link that account. */
  asksToLink?: boolean;
  /** In place of the registration's own request. */
  updateWith?: (otp: string) => UserUpdate;
};

/** The one-time password that proves a contact to be the investor's. Six characters are verified by themselves. */
export function useContactCode(contact: NewContact, owner: Owner) {
  const {
    onRefused,
    onVerified,
    hasLoader = false,
    waitsForPress = false,
    asksToLink = false,
    updateWith,
  } = owner;
  const dispatch = useAppDispatch();
  const [otp, setOtp] = useState('');
  const [message, setMessage] = useState('');
  const [answerLink, setAnswerLink] = useState<(isWanted: boolean) => void>();
  const [attempts] = useState(() => createAttempts());
  /** Resolves with whether a typed code may be verified. */
  const settled = useRef(Promise.resolve(true));
  /** The last code got no answer. */
  const isLost = useRef(false);

  const covered = <Result>(work: () => Promise<Result>) => (hasLoader ? withLoader(work()) : work());

  /** Tells whether a code is on its way. */
  function send() {
    const isCurrent = attempts.begin();
    const sending = covered(async () => {
      const isSent = await ask();
      return {isSent, isTaken: isSent && asksToLink && (await isContactTaken(contact))};
    });
    settled.current = sending.then(({isTaken}) => {
      if (!isCurrent()) return false;
      // Not known: the message offers another code, and with that the service is asked again.
      if (isTaken === undefined) setMessage(reasonOf(undefined));
      return isTaken ? askToLink() : isTaken === false;
    });
    return sending.then(({isSent}) => isSent);
  }

  const askToLink = () => new Promise<boolean>(resolve => setAnswerLink(() => resolve));

  /** Whoever declines is still free to verify the contact, but by a press of their own. */
  function settleLink(isWanted: boolean) {
    answerLink?.(isWanted);
    setAnswerLink(undefined);
    settled.current = Promise.resolve(true);
  }

  /**
   * Resolves with whether the code was right. The code may be typed before the answers about its transaction and its contact
   * have come.
   */
  function verify(code = otp) {
    return asPress(async () => (await settled.current) && covered(() => check(code)));
  }

  async function ask() {
    setOtp('');
    setMessage('');
    const answer = await dispatch(callProfileSendOtp(codeRequest(contact)));
    if (callProfileSendOtp.fulfilled.match(answer)) return true;
    setMessage(reasonOf(answer.payload));
    if (answer.payload?.data?.error?.code === HTTPStatusCodes.UNPROCESSABLE_ENTITY) onRefused();
    return false;
  }

  async function check(code: string) {
    const isSamePerson = guardPerson();
    // A code that was taken, though no answer said so, would be refused the second time.
    const isTaken = isLost.current && (await isVerified(contact));
    if (!isSamePerson()) return false;
    if (isTaken) dispatch(userActions.setUserUpdated());
    const answer = isTaken
      ? undefined
      : await dispatch(updateUserDetails(updateWith?.(code) ?? contactUpdate(contact, code)));
    // Renewing the tokens now would open an app that was locked meanwhile.
    if (!isSamePerson()) return false;
    if (answer && updateUserDetails.rejected.match(answer)) {
      isLost.current = !answer.payload?.status;
      setMessage(getState().user.userUpdateErrorMessage);
      return false;
    }
    // The contact is taken now, and the code used up. Only if the session is over does it end here: the client has then led
    // to the login. Without an answer the next call renews the tokens.
    const isOver = await HttpRequest.refreshSession().then(
      () => false,
      ({isLoginOpen}: Failure) => !!isLoginOpen,
    );
    if (!isOver) await onVerified?.();
    return !isOver;
  }

  function change(typed: string) {
    setOtp(typed);
    setMessage(typed === '' || isNumberOnly(typed) ? '' : 'Incorrect OTP');
    if (typed.length === OTP_FIELDS && !waitsForPress) verify(typed);
  }

  function clearMessage() {
    setMessage('');
    // The profile's screens would show the refusal too.
    if (getState().user.hasApiError) dispatch(userActions.setUserUpdateToastMessage(''));
  }

  /** Called when the investor turns to something else than the code. */
  function leave() {
    attempts.cancel();
    settleLink(false);
    clearMessage();
  }

  return {otp, message, clearMessage, send, verify, change, leave, isLinkOpen: !!answerLink, settleLink};
}
