import {setAdvisoryView} from '#/state/appStateSlice';
import {dispatch, getState} from '#/state/store';
import {SessionStore} from './sessionStore';

// Whether a relationship manager acts for the customer, and with the advisory view. A restart ends both.
let impersonated = false;

export const isImpersonated = (): boolean => impersonated || SessionStore.getItem('impersonated') === 'true';

export const setImpersonated = (value: boolean) => {
  impersonated = value;
  SessionStore.setItem('impersonated', String(value));
};

export const isAdvisoryEnabled = (): boolean =>
  getState().appState.isAdvisoryEnabled || SessionStore.getItem('advisoryEnabled') === 'true';

export const setAdvisoryEnabled = (value: boolean) => {
  SessionStore.setItem('advisoryEnabled', String(value));
  dispatch(setAdvisoryView(value));
};
