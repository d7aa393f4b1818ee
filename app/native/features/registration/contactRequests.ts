import {EMAIL, INDIA_REGIONAL_CODE, MOBILE_NUMBER, OTP_SCOPE} from '#/domain/accountConstants';
import {callUserDetails, checkForPassword} from '#/features/portfolio/user/userActions';
import {isOwnId} from '#/features/portfolio/user/userSlice';
import {HTTPStatusCodes} from '#/services/client';
import {quietly} from '#/services/quietly';
import {dispatch, getState} from '#/state/store';
import {KIND} from './constants';
import {getMemberId, guardMember} from './readers';
import {callUpdateRegistrationDetails} from './slice';

/** An e-mail address, or an Indian mobile number without its code. */
export type NewContact = {id: string; isMobile: boolean};

const typeOf = ({isMobile}: NewContact) => (isMobile ? MOBILE_NUMBER : EMAIL);

export const codeRequest = (contact: NewContact) => ({
  api_version: '1.0',
  data: {
    otp: {kind: KIND.OTP, scope: OTP_SCOPE.VERIFY_NEW_CONTACT},
    user: {
      communication_id: contact.id,
      communication_type: typeOf(contact),
      kind: KIND.USER,
      ...(contact.isMobile && {country_code: INDIA_REGIONAL_CODE}),
    },
  },
  lang: 'en',
  method: 'otp.send.post',
});

/** Makes the contact the one to log in with, if the code is right. */
export const contactUpdate = (contact: NewContact, otp: string, fields?: object) => ({
  api_version: '1.0',
  method: 'users.put',
  lang: 'en',
  data: [
    {
      kind: KIND.CONTACT,
      communication_id: contact.id,
      contact_type: typeOf(contact),
      is_primary: true,
      ...(contact.isMobile && {region_code: INDIA_REGIONAL_CODE}),
      ...fields,
    },
    {
      kind: KIND.OTP,
      otp,
      otp_scope: OTP_SCOPE.VERIFY_NEW_CONTACT,
      txn_id: getState().profileSendOtp.otpTransactionId,
    },
  ],
});

/** Reads the member's records again, the new contact among them. The next step depends on them, so this is tried twice. */
export async function readRecords() {
  const read = () =>
    dispatch(
      callUpdateRegistrationDetails({
        api_version: '1.0',
        context: 'Get registration details after contact verification',
        data: [{kind: KIND.MEMBER, id: getMemberId()}],
      }),
    );
  const isSameMember = guardMember();
  const answer = await quietly(read);
  if (callUpdateRegistrationDetails.rejected.match(answer) && isSameMember()) await read();
}

/** Whether the profile says that the investor has proved this contact to be theirs. */
export async function isVerified({id, isMobile}: NewContact) {
  await quietly(() => dispatch(callUserDetails()));
  const {mobileContact, emailContact} = getState().user;
  const saved = isMobile ? mobileContact : emailContact;
  return saved?.communication_id?.toLowerCase() === id.toLowerCase() && !!saved.verified_at;
}

/** Whether another account has this contact. A call that fails tells nothing, and opens no page over what was typed. */
export async function isContactTaken(contact: NewContact) {
  const data = {kind: KIND.USER, [typeOf(contact)]: contact.id};
  const answer = await quietly(() => dispatch(checkForPassword({api_version: '2.0', data})));
  if (checkForPassword.fulfilled.match(answer)) {
    const owners = answer.payload.data;
    return owners.length > 0 && !owners.some(({id}) => isOwnId(getState().user, id));
  }
  return answer.payload?.status === HTTPStatusCodes.NOT_FOUND ? false : undefined;
}
