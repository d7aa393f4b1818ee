import {useFocusEffect} from '@react-navigation/native';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useDeviceBackHandler} from '#/components/useStepBack';
import {navigateToHome} from '#/features/auth/afterLogin';
import {fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {freshChatApp} from '#/services/analytics/chat';
import {registrationEvents} from '#/services/analytics/registrationEvents';
import {openExternalLink} from '#/services/analytics/urls';
import {AppConfig, KYC_VERIFICATION_LINK} from '#/services/config';
import {quietly} from '#/services/quietly';
import {useOnFocus, useOnMount} from '#/state/hooks';
import {loadingActions} from '#/state/loaderSlice';
import type {ScreenProps} from '#/state/routes';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';
import {ResultSheet} from '../components/ResultSheet';
import {
  CONTACT_SUPPORT_FAILURE_KEY,
  HypervergeErrorConstants,
  readFailureReason,
  SECONDARY_CTA_FAILURE_KEYS,
} from '../kycVendor';
import {getMemberId} from '../readers';
import {signUpActions} from '../slice';
import {getWorkflowId, handleHypervergeFlow} from '../vendorKyc';

const {autoDeclined, autoDeclinedKyc, needsReview, error} = HypervergeErrorConstants;

/** Tells why the vendor's KYC didn't succeed, and what can be done now. */
export function HypervergeEmptyState({navigation}: ScreenProps<'hyperverge_zero_state'>) {
  const dispatch = useAppDispatch();
  const {hypervergeCallback, kycStatusResponse} = useAppSelector(state => state.signUp);
  const {hypervergeCallbackStatus: result, shouldHypervergeDeclineModalOpen: isOpen} = hypervergeCallback;
  const {key, text} = readFailureReason(hypervergeCallback.failureReason);
  const workflowId = getWorkflowId(kycStatusResponse?.status);
  const {title, description, button, secondary} = textsOf(result, key, workflowId);

  useOnMount(() => {
    if (!isOpen) return;
    // The vendor's flow may have left the loader up for this load.
    quietly(() => fetchUserDetails(dispatch, getState().user.leadID, {all: true}))
      .catch(() => {})
      .then(() => dispatch(loadingActions.hideLoader()));
  });
  useFocusEffect(useDeviceBackHandler(() => navigateToHome(navigation)));
  // Below its sheet the screen is empty: there is nothing here for a link, or for whoever comes back.
  useOnFocus(() => {
    if (!isOpen) navigateToHome(navigation);
  });

  const close = () =>
    dispatch(signUpActions.setHypervergeCallbackStatus({shouldHypervergeDeclineModalOpen: false}));

  function handleErrorButtonPress() {
    if (result === 'auto_declined' && key === 'non_resident') {
      registrationEvents.unsuccessfulFetchEvent.onClick('KYC Redirect Click', {
        investor_id: getMemberId(),
        redirect_kyc: true,
      });
      openExternalLink(KYC_VERIFICATION_LINK);
      return;
    }
    if (result === 'auto_declined' && CONTACT_SUPPORT_FAILURE_KEY.includes(key))
      return freshChatApp.showConversations();
    close();
    if (result === 'error') handleHypervergeFlow(navigation, true);
    else if (result === 'auto_declined') navigation.navigate('open_invest_account');
    else navigateToHome(navigation);
  }

  function handleBackButton() {
    close();
    if (secondary === 'Go back') navigation.navigate('open_invest_account');
    else navigateToHome(navigation);
  }

  return (
    <ResultSheet isOpen={isOpen} label={title}>
      <View style={[atomicStyles.gap12, atomicStyles.pb24]}>
        <View accessible role="heading">
          <KvSize20Weight600 isParagraph>{title}</KvSize20Weight600>
        </View>
        <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
          {description}
        </KvSize15Weight440>
        {result === 'auto_declined' && !!text && <KvSize15Weight520 isParagraph>{text}</KvSize15Weight520>}
      </View>
      <KvButton testID="button-hyperverge-error" onPress={handleErrorButtonPress}>
        {button}
      </KvButton>
      {secondary && (
        <KvButton
          variant="tertiary"
          testID="button-hyperverge-back"
          additionalStyles={atomicStyles.mt12}
          onPress={handleBackButton}
        >
          {secondary}
        </KvButton>
      )}
    </ResultSheet>
  );
}

type Texts = {title: string; description: string; button: string; secondary?: 'Go back' | 'Explore Kovantra'};

function textsOf(result: string, key: string, workflowId: string): Texts {
  if (result === 'needs_review') return {...needsReview, button: needsReview.buttonText};
  if (result === 'error') return {...error, button: error.buttonText, secondary: 'Go back'};
  if (result !== 'auto_declined') return {title: '', description: '', button: ''};
  const isForFoundKyc = workflowId === AppConfig.HYPERVERGE_KYC_WORKFLOW_ID;
  const {title, description} = isForFoundKyc ? autoDeclinedKyc : autoDeclined;
  return {
    title,
    description,
    button: declinedButton(key),
    secondary: SECONDARY_CTA_FAILURE_KEYS.includes(key) ? 'Go back' : 'Explore Kovantra',
  };
}

function declinedButton(key: string) {
  if (key === 'non_resident') return autoDeclined.nriButtonText;
  return CONTACT_SUPPORT_FAILURE_KEY.includes(key) ? autoDeclined.contactButtonText : autoDeclined.buttonText;
}
