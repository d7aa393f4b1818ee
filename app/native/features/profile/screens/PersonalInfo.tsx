import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {useLoader} from '#/components/overlay/useLoader';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {ActionButton} from '#/components/primary/vantile/buttons/ActionButton';
import {MenuStackCards} from '#/components/primary/vantile/cards/MenuStackCards';
import {KvAvatar} from '#/components/primary/vantile/KvAvatar';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {useSuccessToast} from '#/components/primary/vantile/sheets/useSuccessToast';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {formatDate} from '#/domain/dates';
import {getUserLeadId} from '#/domain/members';
import {capitalizeWords} from '#/domain/utilities';
import {fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {userActions} from '#/features/portfolio/user/userSlice';
import {quietly} from '#/services/quietly';
import {guardPerson} from '#/state/guard';
import {useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {PageIntro} from '../components/PageIntro';
import {profileEvents} from '../events';
import {useAppLock} from '../login/useAppLock';
import {shownContact} from '../login/wording';

const PROFILE_MENU_ID_AFFIX = 'profile';
const AUTH_MENU_ID_AFFIX = 'auth';

/** The login's name and contacts, the app lock, and the way to delete the account. */
export function PersonalInfo({navigation}: ScreenProps<'personal_info'>) {
  const profile = useAppSelector(({user}) => user.userDetailsResponse);
  const email = useAppSelector(({user}) => user.emailContact);
  const mobile = useAppSelector(({user}) => user.mobileContact);
  const isLoading = useAppSelector(({user}) => user.isLoading);
  const isInFront = useIsFocused();
  const [isLocked, toggleLock] = useAppLock();
  useLoader(isLoading && isInFront);
  useChangeToast();

  const name = profile?.name ?? '';
  const since = formatDate(profile?.created_at, 'YYYY');
  const shown = JSON.stringify([name, email, mobile, isLocked]);
  useEffect(() => {
    if (shown) profileEvents.onLoadPersonalInfo('Personal Information PV');
  }, [shown]);

  const row = (
    text: string,
    value: string,
    route: 'change_name' | 'update_user_email' | 'update_user_number',
  ) => ({
    item: {text: <Detail label={text} value={value} />, endIcon: <ChevronRight />},
    onClick: () => navigation.navigate(route),
  });

  return (
    <AppLayout title="Personal Information">
      <PageIntro>This is specific to your Kovantra account.</PageIntro>
      <View style={[a.bgWhite, a.cardRadius, a.overflowHidden]}>
        <View style={[a.alignItemsCenter, a.gap8, a.px16, a.py24]}>
          <KvAvatar size={100} displayName={name} />
          <View testID="text-personal-info-name" style={a.mt8}>
            <KvSize20Weight600 isParagraph textAlign="center">
              {capitalizeWords(name)}
            </KvSize20Weight600>
          </View>
          {!!since && (
            <KvSize15Weight440 color={TypographyColors.weak}>On Kovantra since {since}</KvSize15Weight440>
          )}
        </View>
        <View testID="card-personal-info-name-email" style={a.dividerGray100} />
        <MenuStackCards
          testID={PROFILE_MENU_ID_AFFIX}
          listArray={[
            row('Name', name, 'change_name'),
            row(
              email?.communication_id ? 'Email' : 'Add Email',
              shownContact(email, false),
              'update_user_email',
            ),
            row(
              mobile?.communication_id ? 'Mobile Number' : 'Add Mobile Number',
              shownContact(mobile, true),
              'update_user_number',
            ),
          ]}
        />
      </View>
      <View style={a.my24}>
        <MenuStackCards
          testID={AUTH_MENU_ID_AFFIX}
          listArray={[{isSwitchCard: true, item: {text: 'App Lock', enabled: isLocked}, onClick: toggleLock}]}
        />
      </View>
      <View style={a.flexRow}>
        <ActionButton
          label="Delete Account"
          labelColor={TypographyColors.loss}
          testID="delete-account"
          onPress={() => navigation.navigate('delete_account')}
        />
      </View>
    </AppLayout>
  );
}

/** An address needs more than the half of the row that a card gives its value, and with large letters a line of its own. */
const Detail = ({label, value}: {label: string; value: string}) => (
  <View style={[a.flexRowVerticalCenter, a.flexWrap, {columnGap: 12}]}>
    <KvSize16Weight520 isParagraph>{label}</KvSize16Weight520>
    <View style={[a.flexGrowOne, a.flexShrinkOne]}>
      <KvSize16Weight520 isParagraph color={TypographyColors.weak} textAlign="right" truncate={1}>
        {value}
      </KvSize16Weight520>
    </View>
  </View>
);

/** The screens above leave a text when they have changed something. It shows together with the new profile, or without it. */
function useChangeToast() {
  const dispatch = useAppDispatch();
  const showSuccess = useSuccessToast();
  const message = useAppSelector(({user}) =>
    user.isUserUpdated && !user.isProfileLoading ? user.userUpdateToastMessage : '',
  );
  useOnMount(() => {
    dispatch(userActions.setUserUpdateToastMessage(''));
    return () => void dispatch(userActions.setProfileLoading(false));
  });
  const confirm = useEffectEvent(() => {
    const isSamePerson = guardPerson();
    const show = () => void (isSamePerson() && showSuccess(message));
    quietly(() => fetchUserDetails(dispatch, getUserLeadId(), {userProfile: true})).then(show, show);
    dispatch(userActions.setUserUpdateToastMessage(''));
  });
  useEffect(() => {
    if (message) confirm();
  }, [message]);
}
