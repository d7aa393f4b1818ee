import {useEffect, useRef, useState} from 'react';
import {navigateToHome} from '#/features/auth/afterLogin';
import {fetchUserActionItems, fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {callUserDetails} from '#/features/portfolio/user/userActions';
import {notificationPreferencesAction} from '#/features/profile/notificationPreferencesSlice';
import {registrationEvents} from '#/services/analytics/registrationEvents';
import {pause} from '#/services/poll';
import {quietly} from '#/services/quietly';
import {useOnFocus} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {dispatch, getState} from '#/state/store';
import {ContactEntry} from '../components/ContactEntry';
import {KIND} from '../constants';
import {readRecords} from '../contactRequests';
import {useNextStep} from '../hooks/useNextStep';
import {getMemberId, guardMember} from '../readers';
import {callUpdateRegistrationDetails, signUpActions} from '../slice';
import {isEmailAvailable, isEmailVerified} from '../status';

const isEmailDue = () => !isEmailAvailable() || !isEmailVerified();

/** Makes sure that the investor can be reached: by e-mail first, then on an Indian mobile number. */
export function EnterMobileNumber({navigation, route}: ScreenProps<'enter_mobile_number'>) {
  const {isEmailRequired, actionRequired} = route.params ?? {};
  const openNextStep = useNextStep();
  const [{isEmail, round}, setEntry] = useState(() => ({
    isEmail: Boolean(isEmailRequired) || isEmailDue(),
    round: 1,
  }));

  useEffect(() => {
    registrationEvents.enterMobile.onLoad('Verify Mobile PV');
  }, []);

  // Set when the contact was verified while another screen was in front. Back here the step goes on by itself, as the code
  // can't be given twice.
  const isDone = useRef(false);
  async function goOn() {
    isDone.current = false;
    if (getState().signUp.isProfileCreated) {
      navigation.navigate('signup_completion_modal');
      // The loader stays until the sheet covers the screen.
      await pause(500);
    } else if (actionRequired) {
      const {leadID} = getState().user;
      // Home shows what it has until the profile is there.
      quietly(() => fetchUserDetails(dispatch, leadID, {userProfile: true})).catch(() => {});
      fetchUserActionItems(dispatch, leadID);
      navigateToHome(navigation);
    } else {
      openNextStep();
      // The next step may be this one again, for the other contact.
      if (navigation.isFocused()) setEntry({isEmail: isEmailDue(), round: round + 1});
    }
  }

  async function finish(isWhatsappWanted: boolean) {
    if (!isEmail) updateWhatsappPreference(isWhatsappWanted);
    if (!getState().signUp.isProfileCreated && !actionRequired) {
      const isSameMember = guardMember();
      await readRecords();
      if (!isSameMember()) return;
      const {setEmailContactSelected, setMobileContactSelected} = signUpActions;
      dispatch(isEmail ? setEmailContactSelected(true) : setMobileContactSelected(true));
    }
    if (navigation.isFocused()) await goOn();
    else isDone.current = true;
  }

  useOnFocus(() => {
    if (isDone.current) goOn();
  });

  return <ContactEntry key={round} isEmail={isEmail} onVerified={finish} />;
}

async function updateWhatsappPreference(isWanted: boolean) {
  const preferences = {email_subscription: true, sms_subscription: true, whatsapp_subscription: isWanted};
  const data = [
    {kind: KIND.USER, name: '', preferences},
    {kind: KIND.MEMBER, id: getMemberId()},
  ];
  const answer = await quietly(() => dispatch(callUpdateRegistrationDetails({api_version: '1.0', data})));
  if (!callUpdateRegistrationDetails.fulfilled.match(answer)) return;
  dispatch(notificationPreferencesAction.setNotificationPreferencesToastMessage(''));
  quietly(() => dispatch(callUserDetails()));
}
