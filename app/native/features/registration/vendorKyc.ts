import type {NavigationProp} from '@react-navigation/native';
import {raiseLoader} from '#/components/overlay/useLoader';
import {formatDate} from '#/domain/dates';
import {launchKyc} from '#/platform/vendors/kyc';
import type {KycResult} from '#/platform/vendors/vendors';
import {setAmplitudeUserProps} from '#/services/analytics/productAnalytics';
import {registrationEvents} from '#/services/analytics/registrationEvents';
import {AppConfig} from '#/services/config';
import {poll} from '#/services/poll';
import {quietly} from '#/services/quietly';
import {getRemoteValue} from '#/services/remoteConfig';
import {guardPerson} from '#/state/guard';
import {loadingActions} from '#/state/loaderSlice';
import {asPress} from '#/state/presses';
import type {Routes} from '#/state/routes';
import {dispatch, getState} from '#/state/store';
import {getHypervergeToken, nkycSignupCallback} from './api';
import {APPROVED_KYC_STATUS} from './constants';
import {
  getProviderKey,
  HYPERVERGE_KYC_REMOTE_CONFIG_KEY,
  HYPERVERGE_NKYC_REMOTE_CONFIG_KEY,
  passCorrectKraStatus,
} from './kycVendor';
import {signUpActions} from './slice';

type Navigation = Pick<NavigationProp<Routes>, 'navigate' | 'isFocused'>;

type Run = {
  navigation: Navigation;
  workflowId: string;
  sessionId: string;
  memberId: string;
  /** Begun anew from the screen that tells of a refusal. */
  isRetry: boolean;
};

/** A KYC that was found is only checked against the investor; any other is done from the beginning. */
export const getWorkflowId = (kraStatus?: string | null) =>
  APPROVED_KYC_STATUS.includes(kraStatus ?? '')
    ? AppConfig.HYPERVERGE_KYC_WORKFLOW_ID
    : AppConfig.HYPERVERGE_NKYC_WORKFLOW_ID;

const isForFoundKyc = (workflowId: string) => workflowId === AppConfig.HYPERVERGE_KYC_WORKFLOW_ID;

/** Hands over to the KYC vendor's screens, for the investor and the KYC record that the store holds. */
export async function handleHypervergeFlow(navigation: Navigation, isRetry = false) {
  const {hypervergeUserData, kycStatusResponse} = getState().signUp;
  const {memberId} = hypervergeUserData;
  const workflowId = getWorkflowId(kycStatusResponse?.status);
  const lower = isRetry ? () => {} : raiseLoader('Fetching your details');
  try {
    const {data} = await asPress(() => getHypervergeToken(memberId));
    if (!navigation.isFocused()) return lower();
    if (!isRetry) setExperimentProperty(workflowId);
    registrationEvents.enterHyperVergeSdk.onLoad('Entered Signup', {
      investor_id: memberId,
      status: kycStatusResponse?.status,
    });
    initializeHyperverge({navigation, workflowId, memberId, isRetry, sessionId: data.data.session_id});
  } catch {
    // The failure has been reported, with a screen of its own.
    lower();
  }
}

function setExperimentProperty(workflowId: string) {
  const key = isForFoundKyc(workflowId)
    ? HYPERVERGE_KYC_REMOTE_CONFIG_KEY
    : HYPERVERGE_NKYC_REMOTE_CONFIG_KEY;
  setAmplitudeUserProps({[key]: getRemoteValue(key, 'boolean') || ''});
}

const initializeHyperverge = (run: Run) =>
  launchKyc(
    {
      appId: AppConfig.HYPERVERGE_APP_ID,
      appKey: AppConfig.HYPERVERGE_APP_KEY,
      transactionId: run.memberId,
      workflowId: run.workflowId,
      uniqueId: run.sessionId,
      inputs: inputsOf(run.workflowId),
    },
    result => {
      finish(run, result).catch(() => dispatch(loadingActions.hideLoader()));
    },
  );

function inputsOf(workflowId: string): Record<string, string> {
  const {hypervergeUserData, kycStatusResponse} = getState().signUp;
  const {dob, panNumber, email, name} = hypervergeUserData;
  if (isForFoundKyc(workflowId) && name) return {name};
  const {status, kra_provider} = kycStatusResponse ?? {};
  const record = [status ?? undefined, kra_provider ?? undefined] as const;
  return {
    dateOfBirth: formatDate(dob) ?? '',
    panNumber,
    email,
    kraStatus: passCorrectKraStatus(...record),
    kraAgency: getProviderKey(...record) ?? '',
  };
}

const REPORT_TRIES = 4;

/** A report that gets lost is repeated: without it the investor would have to do an approved KYC again, with photo and papers. */
async function deliver(report: () => Promise<unknown>) {
  const {end} = await poll(
    attempt => (attempt === REPORT_TRIES - 1 ? report() : quietly(report).catch(() => undefined)),
    {every: 1500, times: REPORT_TRIES, isCurrent: guardPerson()},
  );
  if (end === 'stopped') throw new Error('The investor has logged out');
}

/** Tells the service the result before the investor goes on, unless they only went back. */
async function finish(run: Run, {status, details, errorMessage}: KycResult) {
  const {navigation, memberId, sessionId, workflowId} = run;
  const post = () => nkycSignupCallback(status ?? 'error', memberId, sessionId, workflowId);
  const hide = () => dispatch(loadingActions.hideLoader());
  const logExit = () =>
    registrationEvents.exitHyperVergeSdk.onLoad('Exited Signup', {
      investor_id: memberId,
      status,
      error_message: status === 'error' ? errorMessage : undefined,
    });

  if (status === 'user_cancelled') {
    hide();
    navigation.navigate('open_invest_account');
    record(status, false);
    logExit();
    await quietly(post);
    return;
  }

  // After a retry nothing else is on the screen.
  dispatch(loadingActions.showLoader('Fetching your details'));
  await deliver(post);
  hide();
  logExit();
  if (status === 'auto_approved') {
    record(status, false);
    navigation.navigate('signup_completion_modal', {skipSignup: true});
  } else if (status === 'needs_review') {
    record(status, true);
    navigation.navigate('signup_completion_modal', {
      skipSignup: true,
      hypervergeStatus: status,
      isKycFlow: isForFoundKyc(workflowId),
    });
  } else if (status === 'auto_declined') {
    // The screen that opens loads the investor's data anew, and then hides the loader.
    if (!run.isRetry) dispatch(loadingActions.showLoader('Fetching your details'));
    showResult(navigation, status, details?.failureReason);
  } else showResult(navigation, 'error');
}

const record = (
  hypervergeCallbackStatus: string,
  shouldHypervergeDeclineModalOpen: boolean,
  failureReason = '',
) =>
  dispatch(
    signUpActions.setHypervergeCallbackStatus({
      hypervergeCallbackStatus,
      shouldHypervergeDeclineModalOpen,
      failureReason,
    }),
  );

function showResult(navigation: Navigation, status: 'error' | 'auto_declined', failureReason?: string) {
  record(status, true, failureReason);
  navigation.navigate('hyperverge_zero_state');
}
