import {PAN_ERROR_CODE} from './constants';

const {DUPLICATE_PAN, NRI_MOBILE_REQUIRED, RI_MOBILE_REQUIRED, UNEXPECTED_RESPONSE_FROM_CVL} = PAN_ERROR_CODE;
const BY_WEIGHT = [DUPLICATE_PAN, NRI_MOBILE_REQUIRED, RI_MOBILE_REQUIRED, UNEXPECTED_RESPONSE_FROM_CVL];

/** The reason to act on when a write was refused for several. */
export const getErrorCode = (errors: {code?: string}[] = []) =>
  BY_WEIGHT.find(code => errors.some(error => error.code === code)) ?? '';
