import {useState} from 'react';
import {EMAIL, MOBILE_NUMBER, PAN_LENGTH, PHONE_LENGTH} from '#/domain/accountConstants';
import {isNumberOnly, validateEmail, validatePANNumber} from '#/domain/validators';
import {getMemberResponse} from '#/features/portfolio/user/userActions';
import {validateNumber} from '#/features/registration/contactPatterns';
import {dismissKeyboard} from '#/platform/keyboard';
import {HTTPStatusCodes} from '#/services/client';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {externalInvestmentActions as actions, callCasRequest} from '../externalInvestmentSlice';
import {holdsPan, isMaskedPan} from './constants';

export type ContactKind = 'mobile' | 'email';
export type FundRequest = ReturnType<typeof useFundRequest>;

/** The form for MF Central. After a member was just given the PAN, it starts with the values that were sent then. */
export function useFundRequest() {
  const dispatch = useAppDispatch();
  const navigation = useStackNavigation();
  const member = useAppSelector(({user}) => user.activeMember);
  const members = useAppSelector(({user}) => user.userDetailsResponse?.members);
  const details = useAppSelector(({user}) => user.memberIdResponse);
  const stored = useAppSelector(state => state.externalInvestment);

  const isAsked = !!stored.awaitedCasRequest;
  const sentTo = (isAsked && stored.communicationId) || undefined;
  const [pan, setPan] = useState((isAsked && stored.newPanNumber) || member?.masked_pan || '');
  const [kind, setKind] = useState<ContactKind>(sentTo && !isNumberOnly(sentTo) ? 'email' : 'mobile');
  const [typedContact, setTypedContact] = useState(sentTo);
  const [contactError, setContactError] = useState('');

  // The member's page usually loads the contacts, but there are other ways to this screen.
  const isMembersOwn = details.id === member?.id;
  useOnMount(() => {
    if (member?.id && !isMembersOwn) dispatch(getMemberResponse(member.id));
  });
  const contactType = kind === 'email' ? EMAIL : MOBILE_NUMBER;
  const known = isMembersOwn ? details.contacts?.find(one => one.contact_type === contactType) : undefined;
  const contact = typedContact ?? known?.communication_id ?? '';

  // A masked PAN is valid only as long as it isn't edited.
  const panError =
    isMaskedPan(pan) && pan === member?.masked_pan ? '' : validatePANNumber(pan, true).panNumber;
  const owner = holdsPan(member, pan) ? member : members?.find(one => holdsPan(one, pan));
  const hasAttempts = !stored.mfcentralCasAttemptsLeft || Number(stored.mfcentralCasAttemptsLeft) > 0;
  const isComplete = !panError && !!contact && !contactError;

  function changePan(text: string) {
    dispatch(actions.resetCasError());
    const typed = text.replace(/\s/g, '').toUpperCase();
    if (typed.length <= PAN_LENGTH) setPan(typed);
    if (typed.length === PAN_LENGTH) dismissKeyboard();
  }

  function changeKind(chosen: ContactKind) {
    setKind(chosen);
    setTypedContact(undefined);
    setContactError('');
  }

  function changeContact(text: string) {
    dispatch(actions.resetCasError());
    const isTaken = kind === 'email' || !text || validateNumber(text);
    if (isTaken) setTypedContact(text);
    const isWhole = kind === 'email' || (isTaken && text.length === PHONE_LENGTH);
    setContactError(isWhole ? '' : 'Enter a valid mobile number');
  }

  const ask = () =>
    dispatch(
      callCasRequest({pan_number: pan, ...(kind === 'email' ? {email: contact} : {mobile_number: contact})}),
    );

  const [submit, isSubmitting] = useOnePress(async () => {
    if (kind === 'email' && validateEmail(contact).email) return setContactError('Enter a valid email');
    dispatch(actions.setNewPanNumber(pan));
    dispatch(actions.setCommunicationId(contact));
    dispatch(actions.setIsLinKPanEnabled(!owner));
    if (owner) await ask();
    // Nobody in the family has this PAN, so the member's page asks whose it is.
    else navigation.popTo('member_screen');
  });

  return {
    pan,
    /** The member with this PAN; it may be anybody in the family. */
    owner,
    panError: pan.length < PAN_LENGTH ? '' : panError,
    changePan,
    kind,
    changeKind,
    contact,
    regionCode: known?.region_code ?? '91',
    contactError,
    changeContact,
    canSubmit:
      (isComplete && hasAttempts && !stored.casRequestError) ||
      stored.errorCode === HTTPStatusCodes.BAD_REQUEST,
    submit,
    isSubmitting,
    ask,
  };
}
