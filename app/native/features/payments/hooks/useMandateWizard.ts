import {CommonActions} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {ACTION_CARD} from '#/domain/accountConstants';
import {fetchUserActionItems} from '#/features/portfolio/user/loadUserData';
import {signUpActions} from '#/features/registration/slice';
import {isRegistrationInProgress} from '#/features/registration/status';
import {registrationStepper} from '#/features/registration/steps';
import {loadTransactionsAnew} from '#/features/transactions/loadAfterOrder';
import {createAttempts} from '#/state/guard';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {dispatch, getState, useAppSelector} from '#/state/store';
import {useGuard, useOnePress} from '#/state/useGuard';
import {mandateEvents} from '../events';
import {
  CREATED,
  type FAILED,
  hasFailed,
  MANDATE_REGISTRATION,
  MandateIntent,
  STEP_STATUS,
  SUCCESS,
  TYPE_PMANDATE,
  TYPE_UPIMANDATE,
} from '../mandate/constants';
import type {WayOn} from '../mandate/MandateStatus';
import {mandateJson} from '../mandate/mandateJson';
import {
  approveMandate,
  chooseMandate,
  closeExchangePage,
  confirmMandate,
  forgetAttempt,
  type MandateRun,
  prepareMandate,
} from '../mandate/registration';
import {mandateActions} from '../mandate/slice';
import {useMandateToast} from './useMandateToast';

export const SIGNUP = 'signup';

/** Shared by all openings, as the next wizard may open while the last one still slides away. */
const openings = createAttempts();

/** One run of the mandate wizard, from the choice of a mandate to the way back. */
export function useMandateWizard(run: MandateRun) {
  const {flow, redirectPath} = run;
  const navigation = useStackNavigation();
  const guard = useGuard({inBackground: true});
  const {showSuccess, showFailure} = useMandateToast();
  const context = {flow, intent: run.intent === MandateIntent.UPGRADE ? run.intent : MandateIntent.SET};
  const goHome = () => navigation.reset({index: 0, routes: [{name: 'home'}]});

  async function begin() {
    const isCurrent = guard.begin();
    const {mandateType, isRetry} = getState().mandate;
    // Opened by a link, nothing has been chosen: then nothing is registered before a press.
    const isWanted = !!mandateType || isRetry || run.isOfSignup;
    const chosen = await chooseMandate(run, isCurrent);
    if (!chosen || !isCurrent()) return;
    if (!chosen.type || !mandateJson[chosen.type]) {
      showFailure('No mandate can be set up for this account right now');
      return navigation.canGoBack() ? navigation.goBack() : goHome();
    }
    mandateEvents.register(chosen.type, context, run.hideIntro);
    if (isWanted) await prepareMandate(run, isCurrent);
  }

  useOnMount(() => {
    const isLatest = openings.begin();
    begin();
    return () => {
      if (!isLatest()) return;
      dispatch(mandateActions.invalidate());
      // Otherwise every later opening would be for the member who has signed up.
      dispatch(signUpActions.setMandateParams({flow: ''}));
    };
  });

  const [approve, isApproving] = useOnePress(async () => {
    const isCurrent = guard.begin();
    const openBank = await approveMandate(run, isCurrent);
    const {mandateType, isEmailSent, toastMessage} = getState().mandate;
    if (!isCurrent() || mandateType !== TYPE_PMANDATE) return openBank;
    if (isEmailSent) showSuccess(toastMessage);
    else showFailure(toastMessage);
  });

  /** The bank's page has reported success, or is gone without a word. */
  const confirm = (reported?: typeof FAILED) => void confirmMandate(run, guard.begin(), reported);

  const [closeExchange, isClosing] = useOnePress(() => closeExchangePage(run.investorId, guard.begin()));

  const [retry] = useOnePress(async () => {
    if (getState().mandate.mandateStatus === CREATED) {
      // The exchange may have learnt of the approval since.
      const isCurrent = guard.begin();
      await closeExchangePage(run.investorId, isCurrent);
      if (!isCurrent() || !hasFailed(getState().mandate.mandateStatus)) return;
    }
    forgetAttempt();
    begin();
  });

  const outcome = useAppSelector(({mandate}) =>
    mandate.currentStep === STEP_STATUS ? mandate.mandateStatus : null,
  );
  const tell = useEffectEvent((status: string) => {
    const {mandateType, toastMessage} = getState().mandate;
    mandateEvents.status(status, context);
    const isAutopay = mandateType === TYPE_UPIMANDATE;
    if (status === SUCCESS) showSuccess(isAutopay ? 'Autopay Set Up Successfully' : toastMessage);
    else if (isAutopay && hasFailed(status)) showFailure('Autopay Set Up Failed');
    // Home may go on asking for the mandate for a while, and a second one would be registered.
    if (!hasFailed(status)) loadTransactionsAnew();
  });
  useEffect(() => {
    if (outcome) tell(outcome);
  }, [outcome]);

  function leave({skip, isReturnHome}: WayOn) {
    const {mandateStatus} = getState().mandate;
    // At a second press the wizard has been reset already, or is closing.
    if (!mandateStatus || !navigation.isFocused()) return;
    if (isReturnHome) return goHome();
    if (run.from === ACTION_CARD) fetchUserActionItems(dispatch, getState().user.leadID);
    // A link may name the sign-up too, for somebody who has no registration to go on with.
    const isSignup = flow === SIGNUP && !redirectPath && isRegistrationInProgress();
    if (isSignup) dispatch(signUpActions.setIsMandateCreated(!hasFailed(mandateStatus)));

    if (hasFailed(mandateStatus) && !skip) retry();
    else if (redirectPath?.path) {
      const {params, ...plan} = redirectPath.nextParams ?? {};
      navigation.dispatch(
        CommonActions.navigate(redirectPath.path, {
          isFromMandate: true,
          ...params,
          ...plan,
          skipMandate: skip,
        }),
      );
    } else if (isSignup) {
      dispatch(signUpActions.setInitialRoute({}));
      registrationStepper.init({currentRoute: MANDATE_REGISTRATION, currentNavigation: navigation});
      registrationStepper.nextRoute();
    } else goHome();
  }

  return {approve, isApproving, confirm, closeExchange, isClosing, leave};
}
