import {useEffect, useState} from 'react';
import {trackUser} from '#/features/auth/tokens';
import {syncDeviceToken} from '#/features/portfolio/user/userActions';
import {askForTracking} from '#/platform/trackingPermission';
import {onPushToken} from '#/platform/vendors/push';
import {freshChatApp} from '#/services/analytics/chat';
import {getAppsFlyerID, getSyncDeviceToken} from '#/services/analytics/device';
import {commonTrackEventApp} from '#/services/analytics/events';
import {setAmplitudeUserProps} from '#/services/analytics/productAnalytics';
import {setClarityUserId} from '#/services/analytics/sessionRecording';
import {initiateStoreRating} from '#/services/analytics/storeRating';
import {blitzllamaApp} from '#/services/analytics/surveys';
import {plotlineApp} from '#/services/analytics/widgets';
import {AppConfig, STORE_RATING_STUDY_ID} from '#/services/config';
import {isImpersonated} from '#/services/impersonation';
import {quietly} from '#/services/quietly';
import {firebaseApp} from '#/services/remoteConfig';
import {dispatch, getState, useAppSelector} from '#/state/store';

/** Tells the outside services, and the service's own pushes, whom the app serves on this device. */
export function useCustomerServices() {
  const leadID = useAppSelector(state => state.user.leadID);
  const [appsFlyerId, setAppsFlyerId] = useState('');

  useEffect(() => {
    if (isImpersonated()) return;
    getAppsFlyerID(({appsFlyerUID}) => {
      setAppsFlyerId(appsFlyerUID);
      askForTracking();
    });
  }, []);

  useEffect(() => {
    if (!leadID || !appsFlyerId) return;
    const register = (token: string) => registerDevice(leadID, token, appsFlyerId);
    getSyncDeviceToken(leadID, appsFlyerId).then(register, () => {});
    return onPushToken(register);
  }, [leadID, appsFlyerId]);

  useEffect(() => {
    if (leadID) introduce(leadID);
  }, [leadID]);

  useEffect(() => {
    passInstanceId();
  }, []);
}

/** The person and the device that the service knows of; a login draws this hook's screen twice, but registers once. */
let registered = '';

/** Lets the service send this person's push messages to the device, and nobody else's. */
async function registerDevice(leadId: string, token: string, appsFlyerId: string) {
  const device = [leadId, token, appsFlyerId].join();
  const isSamePerson = getState().user.leadID === leadId;
  if (!token || !isSamePerson || isImpersonated() || device === registered) return;
  registered = device;
  const answer = await quietly(() => dispatch(syncDeviceToken({token, appsFlyerId})));
  if (syncDeviceToken.rejected.match(answer)) registered = '';
}

function introduce(leadId: string) {
  trackUser(leadId);
  const {blitz} = blitzllamaApp();
  blitz
    ?.start(AppConfig.BLITZLLAMA_API_KEY)
    .then(() => blitz.createUser(leadId))
    .catch(() => {});
  const widgets = plotlineApp();
  widgets?.start(AppConfig.PLOTLINE_API_KEY, leadId);
  widgets?.onEvent((name, properties = {}) => {
    commonTrackEventApp(name, properties);
    const isRated = name === 'Plotline Study Completed' && properties.studyId === STORE_RATING_STUDY_ID;
    if (isRated) initiateStoreRating();
  });
  setClarityUserId(leadId);
  freshChatApp.initFreshChat();
}

async function passInstanceId() {
  // Clears the previous id until the new one is known.
  setAmplitudeUserProps({app_instance_id: ''});
  try {
    const id = await firebaseApp()?.analytics.appInstanceId();
    if (id) setAmplitudeUserProps({app_instance_id: id});
  } catch (error) {
    commonTrackEventApp('Something Went Wrong Error', {
      error_message: 'firebase_instance_id_failure',
      error_log: error,
    });
  }
}
