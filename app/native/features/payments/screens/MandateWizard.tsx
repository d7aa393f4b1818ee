import {useIsFocused} from '@react-navigation/native';
import {useLayoutEffect, useState} from 'react';
import {Loader} from '#/components/overlay/Loader';
import {useLoader} from '#/components/overlay/useLoader';
import {getDefaultHeaderProps} from '#/components/primary/vantile/layout/getDefaultHeaderProps';
import {KvHeader} from '#/components/primary/vantile/layout/KvHeader';
import {useStepBack} from '#/components/useStepBack';
import {getMemberDetailById} from '#/domain/members';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {useAppSelector} from '#/state/store';
import {payingAccount} from '../account';
import {SIGNUP, useMandateWizard} from '../hooks/useMandateWizard';
import {
  FAILED,
  hasFailed,
  MANDATE_DEFAULT_LIMIT_FALLBACK,
  MandateIntent,
  STEP_EMANDATE_WEBVIEW,
  STEP_INTRO,
  STEP_STATUS,
  SUCCESS,
} from '../mandate/constants';
import {EMandateWebView} from '../mandate/EMandateWebView';
import {MandateIntro} from '../mandate/MandateIntro';
import {MandateStatus} from '../mandate/MandateStatus';
import {endRegistration, isExchangeMandate, type MandateRun} from '../mandate/registration';
import type {MandateParams} from '../params';

/** Registers an investor's mandate, or raises its limit. */
export function MandateWizard({route, navigation}: ScreenProps<'mandate_registration'>) {
  const ofSignup = useAppSelector(state => state.signUp.mandateParams);
  // The sign-up names its member in the store, and may have been left before it got here. Whoever names another means that one.
  const isOfSignup = ofSignup.flow === SIGNUP && !route.params?.investorId;
  const params: MandateParams | undefined = isOfSignup ? ofSignup : route.params;
  const investorId = useAppSelector(state => getMemberDetailById(state, params?.investorId)?.id);
  // Fixed when the wizard opens: the mandate stays the same member's.
  const [run] = useState(investorId ? {...params, investorId, isOfSignup} : undefined);
  useOnMount(() => {
    if (!run) navigation.reset({index: 0, routes: [{name: 'home'}]});
  });
  return run && <Steps run={run} />;
}

const lightHeader = {
  headerBackground: () => <KvHeader variant="kvLight" />,
  headerRight: getDefaultHeaderProps().headerRight,
};

function Steps({run}: {run: MandateRun}) {
  const {investorId} = run;
  const navigation = useStackNavigation();
  const account = useAppSelector(state => payingAccount(state, run));
  const {approve, isApproving, confirm, closeExchange, isClosing, leave} = useMandateWizard(run);
  const mandate = useAppSelector(state => state.mandate);
  const {mandateType, currentStep, mandateStatus, upgradeMaxAmount} = mandate;
  const memberName = useAppSelector(state => getMemberDetailById(state, investorId)?.display_name ?? '');
  const memberEmail = useAppSelector(state => state.user.emailContact?.communication_id ?? '');
  const isBseUser = useAppSelector(state => isExchangeMandate(state, investorId));
  const isFocused = useIsFocused();

  useLoader(isFocused && mandate.isWaiting);
  useLayoutEffect(() => navigation.setOptions(lightHeader), [navigation]);
  const closeForExchange =
    currentStep === STEP_EMANDATE_WEBVIEW ? () => closeExchange() : () => navigation.navigate('home');
  // Once the bank has approved, every way out is the way on: what lies below must learn of the mandate.
  const isApproved = currentStep === STEP_STATUS && !hasFailed(mandateStatus);
  useStepBack(
    currentStep === STEP_INTRO
      ? {left: mandateType ? 'close' : 'back'}
      : isBseUser
        ? {left: 'close', onBack: closeForExchange}
        : {left: 'none', onBack: isApproved ? () => leave({}) : undefined},
  );

  // While the exchange is asked, its page stays below: it would be loaded anew if it came back.
  if ((mandate.isLoading && !isClosing) || !mandateType) return <Loader isLoaderShown />;
  if (currentStep === STEP_EMANDATE_WEBVIEW)
    return (
      <>
        <EMandateWebView
          webviewInitiationURL={mandate.webviewInitiationURL}
          emandateUrl={mandate.emandateUrl}
          currentInvestorId={investorId}
          isSuccess={() => confirm()}
          isFailed={() => endRegistration(FAILED)}
          onGone={() => (isBseUser ? closeExchange() : confirm(FAILED))}
        />
        {isClosing && <Loader isLoaderShown />}
      </>
    );

  const isIntentMandateUpgrade = mandate.intent === MandateIntent.UPGRADE;
  const limit = mandate.availableMandateTypes.default_mandate_limit ?? MANDATE_DEFAULT_LIMIT_FALLBACK;
  const shared = {
    mandateType,
    memberName,
    bankAccountNumber: account?.maskedAccountNumber,
    isIntentMandateUpgrade,
    defaultMandateLimit: isIntentMandateUpgrade && mandateStatus === SUCCESS ? upgradeMaxAmount : limit,
  };
  return currentStep === STEP_INTRO ? (
    <MandateIntro
      {...shared}
      memberEmail={memberEmail}
      upgradeMaxAmount={upgradeMaxAmount}
      isEmailSent={mandate.isEmailSent}
      isButtonLoading={isApproving}
      onPress={approve}
    />
  ) : (
    <MandateStatus
      {...shared}
      mandateStatus={mandateStatus}
      flow={run.flow}
      isBseUser={isBseUser}
      onPress={leave}
    />
  );
}
