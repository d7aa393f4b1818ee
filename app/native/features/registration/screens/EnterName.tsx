import {useEffect, useState} from 'react';
import {fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {registrationEvents} from '#/services/analytics/registrationEvents';
import {getPrimaryMemberId} from '#/services/loginSession';
import {quietly} from '#/services/quietly';
import type {ScreenProps} from '#/state/routes';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';
import {signupBackNavigation} from '../backNavigation';
import {NameInput} from '../components/NameInput';
import {SignupLayout} from '../components/SignupLayout';
import {KIND} from '../constants';
import {useNextStep} from '../hooks/useNextStep';
import {useSignupBack} from '../hooks/useSignupBack';
import {useWrite} from '../hooks/useWrite';
import {signUpActions} from '../slice';
import {checkValidName, tidy} from '../validName';

/** Asks how to address the investor: as a step of the registration, right after a login, or for the profile alone. */
export function EnterName({navigation, route}: ScreenProps<'enter_name'>) {
  const {isEmailRequired, didCheckUserNameDuringLogin, showMaybeLater} = route.params ?? {};
  const dispatch = useAppDispatch();
  const write = useWrite();
  const openNextStep = useNextStep();
  const isLoading = useAppSelector(({signUp}) => signUp.isLoading);
  const [name, setName] = useState('');
  const isValid = checkValidName(name);

  useEffect(() => {
    registrationEvents.enterName.onLoad('Enter Name PV');
  }, []);

  const goHome = () => navigation.navigate('home', {screen: 'home_tab'});
  function goBack() {
    signupBackNavigation(navigation);
    dispatch(signUpActions.setIsProfileCreated(false));
  }
  useSignupBack({
    isClose: Boolean(didCheckUserNameDuringLogin),
    onBack: didCheckUserNameDuringLogin ? goHome : goBack,
    onDeviceBack: goBack,
  });

  async function submit() {
    if (!isValid || isLoading || !(await write(nameRequest(tidy(name))))) return;
    if (didCheckUserNameDuringLogin) {
      if (navigation.isFocused()) goHome();
      // Home shows the profile as it was when this fails.
      const {leadID} = getState().user;
      quietly(() => fetchUserDetails(dispatch, leadID, {userProfile: true})).catch(() => {});
    } else if (getState().signUp.isProfileCreated) {
      if (!navigation.isFocused()) return;
      navigation.navigate('enter_mobile_number', {isEmailRequired: Boolean(isEmailRequired)});
    } else openNextStep();
  }

  return (
    <SignupLayout
      title="Enter your name"
      intro="This is how we'll address you."
      buttonActions={[
        {label: 'Continue', testID: 'button-enter-name', disabled: !isValid, isLoading, onPress: submit},
        {
          label: 'Maybe Later',
          variant: 'tertiary',
          testID: 'button-maybe-later',
          hide: !showMaybeLater,
          onPress: goHome,
        },
      ]}
    >
      <NameInput
        testID="textinput-name-signup"
        placeholder="Enter your name"
        autoFocus
        isClearable
        value={name}
        onChangeValue={setName}
        isDisabled={isLoading}
        onSubmit={submit}
      />
    </SignupLayout>
  );
}

/** The name belongs to the user and to the member who is that user. */
function nameRequest(name: string) {
  const id = getPrimaryMemberId();
  return {
    api_version: '1.0',
    context: 'Update name in user and member level',
    data: [
      {kind: KIND.USER, name},
      {kind: KIND.MEMBER, first_name: name, ...(id && {id})},
    ],
  };
}
