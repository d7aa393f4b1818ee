import {StyleSheet, View} from 'react-native';
import {BankAccounts} from '#/components/icons/BankAccounts';
import {BasicDetails} from '#/components/icons/BasicDetails';
import {NomineeDetails} from '#/components/icons/NomineeDetails';
import {PanDetails} from '#/components/icons/PanDetails';
import {withLoader} from '#/components/overlay/useLoader';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvSize16Weight460} from '#/components/primary/vantile/typography';
import {fetchUserActionItems, fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {quietly} from '#/services/quietly';
import {useOnFocus, useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {getState, useAppDispatch, useRead} from '#/state/store';
import {
  getNavigationRoutes,
  isCompleteRegistrationRoutePresent,
  isNothingBelow,
  redirectToProfileFlow,
  resetToHome,
  signupBackNavigation,
} from '../backNavigation';
import {SignupLayout} from '../components/SignupLayout';
import {accountOpeningEvents} from '../events';
import {useNextStep} from '../hooks/useNextStep';
import {useSignupBack} from '../hooks/useSignupBack';
import {getIsPrimaryMember} from '../readers';
import {signUpActions} from '../slice';
import {
  isBankVerified,
  isBasicDetailsComplete,
  isBirthCertificateRequired,
  isFatcaDetailsComplete,
  isKycCompleted,
  isKycDetailsComplete,
  isMinorAccount,
  isNomineeDetailsAvailable,
} from '../status';

const ADULT = [
  {title: 'Add your PAN information', Icon: PanDetails, isDone: isKycCompleted},
  {
    title: 'Update your personal details',
    Icon: BasicDetails,
    isDone: () => isBasicDetailsComplete() && isKycDetailsComplete() && isFatcaDetailsComplete(),
  },
  {title: 'Link your bank account', Icon: BankAccounts, isDone: isBankVerified},
  {title: 'Add a nominee to your investments', Icon: NomineeDetails, isDone: isNomineeDetailsAvailable},
];
const MINOR = [
  {title: 'Minor details', Icon: BasicDetails, isDone: () => !isBirthCertificateRequired()},
  {title: 'Bank account details', Icon: BankAccounts, isDone: isBankVerified},
];

/** What it takes to open an account, and how much of it is done. */
export function GetStarted({navigation}: ScreenProps<'get_started'>) {
  const dispatch = useAppDispatch();
  const openNextStep = useNextStep();
  const isMinor = useRead(() => isMinorAccount());
  const investorType = isMinor ? 'minor' : 'major';

  const reloadProfile = () => fetchUserDetails(dispatch, getState().user.leadID, {userProfile: true});

  useOnMount(() => {
    const {signupState, initialRoute} = getState().signUp;
    accountOpeningEvents.onLoad.getStarted(
      signupState,
      investorType,
      getIsPrimaryMember(),
      initialRoute.name,
    );
    dispatch(signUpActions.setIsSignupInProgress(true));
  });
  useOnFocus(() => {
    fetchUserActionItems(dispatch, getState().user.leadID);
  });

  /** The home tabs show the profile; when it can't be loaded anew, they show it as it was. */
  async function reloadBefore(leave: () => void) {
    await withLoader(quietly(reloadProfile)).catch(() => {});
    if (navigation.isFocused()) leave();
  }

  useSignupBack({
    isClose: true,
    onBack: () => reloadBefore(() => signupBackNavigation(navigation)),
    onDeviceBack() {
      const isEntryBelow = isCompleteRegistrationRoutePresent(getNavigationRoutes(navigation));
      if (isEntryBelow && !isNothingBelow(navigation, 2)) signupBackNavigation(navigation);
      else reloadBefore(() => resetToHome(navigation));
    },
  });

  async function skip() {
    accountOpeningEvents.onClick.skipSignup();
    if (getIsPrimaryMember()) {
      dispatch(signUpActions.setIsProfileCreated(true));
      return redirectToProfileFlow(navigation, dispatch);
    }
    try {
      await reloadProfile();
      if (navigation.isFocused()) resetToHome(navigation);
    } catch {
      // The failure has been reported, and the checklist stays.
    }
  }

  const items = isMinor ? MINOR : ADULT;
  return (
    <SignupLayout
      title="Create an investment account"
      intro="You will be opening an investment account with Kovantra, an AMFI registered mutual fund distributor."
      buttonActions={[
        {
          label: 'Continue',
          testID: 'button-minor-details',
          onPress() {
            accountOpeningEvents.onClick.investorDetails(investorType);
            openNextStep();
          },
        },
        {label: 'Maybe Later', variant: 'tertiary', testID: 'button-maybe-later', onPress: skip},
      ]}
    >
      <View style={[atomicStyles.bgWhite, atomicStyles.cardContainer]}>
        {items.map((item, place) => (
          <Item key={item.title} {...item} isLast={place === items.length - 1} />
        ))}
      </View>
    </SignupLayout>
  );
}

function Item({title, Icon, isDone, isLast}: (typeof ADULT)[number] & {isLast: boolean}) {
  const isCompleted = useRead(isDone);
  return (
    <View accessible accessibilityLabel={isCompleted ? `${title}, completed` : title}>
      <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.gap12]}>
        {isCompleted ? <Icon fill={baseColors.grass_600} iconColor={baseColors.white} /> : <Icon />}
        <View style={atomicStyles.flexOne}>
          <KvSize16Weight460 isParagraph>{title}</KvSize16Weight460>
        </View>
      </View>
      {!isLast && <View style={styles.line} />}
    </View>
  );
}

const styles = StyleSheet.create({
  // Below the middle of the icon.
  line: {width: 1, height: 20, marginLeft: 21.5, marginVertical: 4, backgroundColor: baseColors.gray_300},
});
