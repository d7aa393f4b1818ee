import {SessionStore} from './sessionStore';

// Whether a relationship manager acts for the customer, and with the advisory view. A restart ends both.
let impersonated = false;
let advisory = false;

export const isImpersonated = (): boolean => impersonated || SessionStore.getItem('impersonated') === 'true';

export const setImpersonated = (value: boolean) => {
  impersonated = value;
  SessionStore.setItem('impersonated', String(value));
};

export const isAdvisoryEnabled = (): boolean =>
  advisory || SessionStore.getItem('advisoryEnabled') === 'true';

export const setAdvisoryEnabled = (value: boolean) => {
  advisory = value;
  SessionStore.setItem('advisoryEnabled', String(value));
};
