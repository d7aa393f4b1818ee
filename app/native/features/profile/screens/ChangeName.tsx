import {useState} from 'react';
import {InputCloseSmall} from '#/components/icons/InputCloseSmall';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {AlertDiscardChanges} from '#/components/primary/vantile/sheets/AlertDiscardChanges';
import {useStepBack} from '#/components/useStepBack';
import {updateUserDetails} from '#/features/portfolio/user/userActions';
import {userActions} from '#/features/portfolio/user/userSlice';
import {KIND} from '#/features/registration/constants';
import {checkValidName} from '#/features/registration/validName';
import {reasonOf} from '#/services/requestThunk';
import {guardPerson} from '#/state/guard';
import {useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {PageIntro} from '../components/PageIntro';
import {profileEvents} from '../events';

const SUBMIT_BUTTON_ID = 'button-name-submit';
const NAME_INPUT_ID = 'textinput-name';

function faultOf(name: string) {
  if (name === '') return 'Name can not be empty';
  return checkValidName(name) ? '' : 'Please enter a valid name';
}

export function ChangeName({navigation}: ScreenProps<'change_name'>) {
  const dispatch = useAppDispatch();
  const profile = useAppSelector(({user}) => user.userDetailsResponse);
  const saved = profile?.name ?? '';
  const [name, setName] = useState(saved);
  const [refusal, setRefusal] = useState('');
  const isReady = name !== saved && !faultOf(name);
  // A change whose answer was lost may turn out to be saved.
  const message = faultOf(name) || (name === saved ? '' : refusal);

  useOnMount(() => {
    profileEvents.common.onLoad('Update Name PV');
  });
  useStepBack({
    onBack:
      name === saved ? undefined : () => AlertDiscardChanges().then(isSure => isSure && navigation.goBack()),
  });

  function type(text: string) {
    setRefusal('');
    if (text === '' || checkValidName(text)) setName(text);
  }

  const [update, isUpdating] = useOnePress(async isCurrent => {
    if (!isReady) return;
    const isSamePerson = guardPerson();
    const answer = await dispatch(
      updateUserDetails({
        api_version: '1.0',
        method: 'users.put',
        lang: 'en',
        data: [{kind: KIND.USER, lead_id: profile?.lead_id, name}],
      }),
    );
    if (updateUserDetails.rejected.match(answer)) return setRefusal(reasonOf(answer.payload));
    // Even if the investor has gone back meanwhile: the page beneath must load the new name.
    if (isSamePerson()) dispatch(userActions.setUserUpdateToastMessage('Name updated'));
    if (isCurrent()) navigation.navigate('personal_info');
  });

  return (
    <AppLayout
      title="Enter your name"
      keyboardAvoidingView
      footerSection={
        <KvFooterButton
          buttonActions={[
            {
              label: 'Update',
              testID: SUBMIT_BUTTON_ID,
              disabled: !isReady,
              isLoading: isUpdating,
              onPress: update,
            },
          ]}
        />
      }
    >
      <PageIntro>This helps us personalise your Kovantra experience.</PageIntro>
      <KvInputBox
        testID={NAME_INPUT_ID}
        placeholder="Enter name"
        autoCapitalize="words"
        autoFocus
        value={name}
        onChangeValue={type}
        onSubmit={update}
        suffixIcon={name !== '' && <InputCloseSmall />}
        suffixClick={() => type('')}
        suggestMsg={message !== '' && <InputInfo message={message} />}
      />
    </AppLayout>
  );
}
