/*
 * Shows how a registration ended and meanwhile polls the service until it has taken the
 * registration over. The polling starts on mount and stops being repeated once the screen is gone,
 * but an answer already on its way still counts and may reload the user data for home. The text
 * comes from the store and the route parameters, not from the polling result directly. The button
 * and the device's back key share one way out, which depends on where the registration was begun.
 */
import {useFocusEffect} from '@react-navigation/native';
import {useEffect, useEffectEvent, useState} from 'react';
import {Image, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useDeviceBackHandler} from '#/components/useStepBack';
import {navigateToHome} from '#/features/auth/afterLogin';
import {fetchUserActionItems, fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {logAppsFlyerEvent} from '#/services/analytics/attribution';
import {freshChatApp} from '#/services/analytics/chat';
import {logFirebaseEvent} from '#/services/analytics/events';
import {setClarityTag} from '#/services/analytics/sessionRecording';
import {PlotlineWidget} from '#/services/analytics/widgets';
import {poll} from '#/services/poll';
import {quietly} from '#/services/quietly';
import {loadingActions} from '#/state/loaderSlice';
import type {ScreenProps} from '#/state/routes';
import {getState, useAppDispatch, useAppSelector, useRead} from '#/state/store';
import {resetToHome} from '../backNavigation';
import {ResultSheet} from '../components/ResultSheet';
import {
  CHECK_REGISTRATION_STATUS_IN_SECONDS,
  CURRENT_ROUTE,
  KIND,
  MAX_RETRY_COUNT,
  REGISTRATION_STATUS,
} from '../constants';
import {accountOpeningEvents} from '../events';
import {HypervergeErrorConstants} from '../kycVendor';
import {getIsPrimaryMember, getMemberId, getRegistrationStatus, shouldResumeRegistration} from '../readers';
import {recordIn} from '../records';
import {callUpdateRegistrationDetails} from '../slice';
import {isBankVerificationSuccessful} from '../status';
import {registrationStepper} from '../steps';

/** Closes a registration: tells how it stands, and leads back to where it was begun. */
export function SignupCompletionModal({navigation, route}: ScreenProps<'signup_completion_modal'>) {
  const dispatch = useAppDispatch();
  const {skipSignup, hypervergeStatus, isKycFlow} = route.params ?? {};
  const {initialRoute, isProfileCreated} = useAppSelector(state => state.signUp);
  // Held from the first render on, so that the completion is logged for the member this screen was
  // opened for, even if the store has moved on to another one.
  const [isPrimary] = useState(getIsPrimaryMember);
  const status = useRead(getRegistrationStatus);
  const isBankSettled = useRead(isBankVerificationSuccessful);

  /**
   * Tells whether there is nothing more to wait for, and whether the account is open. By then the next registration may have
   * begun.
   */
  const ask = useEffectEvent(async () => {
    // A failed request yields no records, hence no status, and counts as neither settled nor open.
    const answer = await quietly(() =>
      dispatch(
        callUpdateRegistrationDetails({
          api_version: '1.0',
          context: 'Polling for registration status',
          data: [{kind: KIND.MEMBER, id: getMemberId()}],
        }),
      ),
    );
    const records = callUpdateRegistrationDetails.fulfilled.match(answer) ? answer.payload.data : [];
    const now = recordIn(records, KIND.PRODUCT_ACCOUNT)?.registration_status;
    // An account that is in progress ends the waiting, and so does a mere profile, whatever the
    // answer. An activated account is open but not settled: it brings a reload, yet no log entry.
    return {isSettled: isProfileCreated || now === IN_PROGRESS, isOpen: now === ACTIVATED};
  });
  // May run after the screen is gone; isProfileCreated and isPrimary are then those of its last
  // render.
  const reload = useEffectEvent(async (isSettled: boolean) => {
    const {leadID} = getState().user;
    // Not awaited, so the action items neither delay the user details nor the log entry.
    fetchUserActionItems(dispatch, leadID);
    try {
      // The completion is logged only after the details have loaded. If loading throws, the entry
      // is skipped too.
      await quietly(() => fetchUserDetails(dispatch, leadID, {all: true}));
      if (isSettled) logCompletion(isProfileCreated, isPrimary);
    } catch {
      // What the sheet says holds without the new data.
    }
  });
  // An effect event, like the others here, so that the effect below can use current values and
  // still run only once for each mount.
  const begin = useEffectEvent(() => {
    registrationStepper.init({currentNavigation: navigation});
    dispatch(loadingActions.hideLoader());
  });
  const end = useEffectEvent(() => dispatch(loadingActions.hideLoader()));

  // The user data is reloaded if the account is settled or open, or if the polling ran out with
  // the screen still there. Somebody who left while the account was merely initiated causes no
  // reload.
  useEffect(() => {
    // Belongs to this one run of the effect, so a later mount doesn't revive the polling of an
    // earlier one.
    let isGone = false;
    /** The service needs a moment to take over the registration. */
    async function follow() {
      let isSettled = false;
      let isOpen = false;
      const askOnce = async () => {
        const answer = await ask();
        // The latest answer decides whether it is settled, while an account once seen as open
        // stays open even if a later request fails.
        isSettled = answer.isSettled;
        isOpen = isOpen || answer.isOpen;
        // Not settled is reported as undefined rather than false, to tell the poll that there is
        // no result yet.
        return isSettled || undefined;
      };
      // One more than the retries, because the first request counts as well.
      await poll(askOnce, {
        every: CHECK_REGISTRATION_STATUS_IN_SECONDS,
        times: MAX_RETRY_COUNT + 1,
        isCurrent: () => !isGone,
      });
      // Also for somebody who didn't wait for the answer: home would go on asking them to sign up.
      if (isSettled || isOpen || !isGone) reload(isSettled);
    }
    // Any loader left over from the step before is hidden before the polling starts.
    begin();
    follow();
    return () => {
      // Set before anything else on leaving. It prevents further requests but doesn't cancel the
      // one under way.
      isGone = true;
      end();
    };
  }, []);

  // The order matters: an unfinished registration, a mere profile or a skipped signup goes home
  // even if it was begun from accounts. Otherwise accounts gets its own tab back, and the stepper
  // finds the way for other starting points.
  function onDismiss() {
    if (shouldResumeRegistration(status) || isProfileCreated || skipSignup) navigateToHome(navigation);
    else if (initialRoute.name === 'accounts') resetToHome(navigation, {screen: 'accounts'});
    else registrationStepper.nextRoute();
  }
  useFocusEffect(useDeviceBackHandler(onDismiss));

  // A review is announced only when the signup was skipped, and not within the separate KYC flow.
  const isInReview = Boolean(skipSignup) && hypervergeStatus === 'needs_review' && !isKycFlow;
  const ending = getTitle({isProfileCreated, isInReview, status, isBankSettled});
  return (
    <ResultSheet isOpen label={ending.title} testID="modal-signup-completion">
      <View style={[atomicStyles.alignItemsCenter, atomicStyles.gap12, atomicStyles.pb24]}>
        <Image source={imageAssets.searchEmptyImage} resizeMode="contain" style={{width: 160, height: 120}} />
        <View accessible role="heading">
          <KvSize20Weight600 isParagraph textAlign="center">
            {ending.title}
          </KvSize20Weight600>
        </View>
        <KvSize15Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
          {ending.description}
        </KvSize15Weight440>
      </View>
      {HAS_WIDGET.includes(status) && <PlotlineWidget id="signup_completion_widget" />}
      <KvButton testID="button-kyc-cancel" onPress={onDismiss}>
        {isProfileCreated ? EXPLORE : getCta(initialRoute.name)}
      </KvButton>
      {ending.isUnsettled && (
        <KvPressable
          role="button"
          style={[atomicStyles.alignItemsCenter, atomicStyles.pt24]}
          onPress={() => freshChatApp.showConversations()}
        >
          <KvSize16Weight520 color={TypographyColors.primary}>Contact us</KvSize16Weight520>
        </KvPressable>
      )}
    </ResultSheet>
  );
}

/**
 * Declared below the component, which reads them only when it runs, after the module has loaded.
 */
const {INITIATED, IN_PROGRESS, ACTIVATED} = REGISTRATION_STATUS;
const HAS_WIDGET: string[] = [INITIATED, IN_PROGRESS, ACTIVATED];

/**
 * An unsettled ending adds the button that opens the support chat.
 */
type Ending = {title: string; description: string; isUnsettled?: boolean};

/**
 * The first match wins, so a created profile hides both a review and the state of the account.
 */
function getTitle(state: {
  isProfileCreated: boolean;
  isInReview: boolean;
  status: string;
  isBankSettled: boolean;
}): Ending {
  if (state.isProfileCreated)
    return {
      title: 'Your profile has been created!',
      description: 'You can now track and review your existing investments on Kovantra.',
    };
  if (state.isInReview) return HypervergeErrorConstants.needsReview;
  // The account and the bank must both be ready. An activated account whose bank check hasn't
  // succeeded still gets the in-progress text below.
  if ((state.status === IN_PROGRESS || state.status === ACTIVATED) && state.isBankSettled)
    return {
      title: 'Congratulations!',
      description:
        'Your Kovantra investment account has been created successfully and you are ready to invest.',
    };
  // Also the answer for statuses not named above, so that success isn't announced too early.
  return {
    title: 'Account setup is in-progress',
    description: 'Please wait while we set up your Kovantra investment account.',
    isUnsettled: true,
  };
}

const EXPLORE = 'Explore Kovantra';

/** Names the place where the registration was begun. */
function getCta(name = '') {
  // Without a name, or with one not listed here, the button offers to explore the app.
  if (name === 'accounts' || name === 'member_screen') return 'Take me back to profile';
  if (name === 'offering_list') return 'Resume Investment';
  return name === 'audit_summary' ? 'Resume Portfolio Health' : EXPLORE;
}

/**
 * Logs exactly one of three endings. A profile comes first, whoever it belongs to; an unknown
 * primary member, null or undefined, is treated like an added investor. Only the primary member's
 * full signup reaches the events below.
 */
function logCompletion(isProfileCreated: boolean, isPrimary?: boolean | null) {
  if (isProfileCreated) return accountOpeningEvents.onLoad.profileCompleted();
  if (!isPrimary) return accountOpeningEvents.onLoad.investorAdded();
  logAppsFlyerEvent('signup_complete_pv');
  logFirebaseEvent('signup_complete_pv');
  setClarityTag('registration_status', 'completed');
  accountOpeningEvents.onLoad.signupCompleted({
    experiment_name: 'shortened_signup',
    experiment_variant: CURRENT_ROUTE,
  });
}
