import {PHONE_LENGTH} from '#/domain/accountConstants';
import {validateEmail, validateNumber} from '#/features/registration/contactPatterns';
import type {NewContact} from '#/features/registration/contactRequests';

export const contactWord = (isMobile: boolean) => (isMobile ? 'mobile number' : 'email');

/** A number's field takes only what can become an Indian mobile number. */
export const canBeTyped = ({id, isMobile}: NewContact) => !isMobile || id === '' || validateNumber(id);

export const isWhole = ({id, isMobile}: NewContact) =>
  isMobile ? id.length === PHONE_LENGTH && validateNumber(id) : validateEmail(id);
