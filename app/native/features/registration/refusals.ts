import {HTTPStatusCodes} from '#/services/client';
import type {RequestFailure} from '#/services/requestThunk';
import {PAN_ERROR_CODE, ZERO_INITIAL_NOT_ERROR_MESSAGE} from './constants';

const {DUPLICATE_PAN, NRI_MOBILE_REQUIRED, RI_MOBILE_REQUIRED, UNEXPECTED_RESPONSE_FROM_CVL} = PAN_ERROR_CODE;
const BY_WEIGHT = [DUPLICATE_PAN, NRI_MOBILE_REQUIRED, RI_MOBILE_REQUIRED, UNEXPECTED_RESPONSE_FROM_CVL];

/** The reason to act on when a write was refused for several. */
const getErrorCode = (errors: {code?: string}[] = []) =>
  BY_WEIGHT.find(code => errors.some(error => error.code === code)) ?? '';

const SOMETHING_WENT_WRONG = 'Something went wrong';

/** Messages for the fields of the PAN's screen. */
export type PanProblems = {
  panNumber?: string;
  /** Another account has this PAN. */
  isDuplicate?: boolean;
  date?: string;
  isd?: string;
};

/** A PAN's screen asks for the PAN itself, or for a mobile number in its place. */
export type PanScreenMode = 'pan' | 'overseas' | 'indian';

/** What to do about a PAN that the service didn't save. Nothing for a failure that has a screen of its own. */
export function readPanRefusal(
  failure?: RequestFailure,
): 'goOn' | {mode: PanScreenMode; problems: PanProblems} | undefined {
  const {code, errors} = failure?.data?.error ?? {};
  const reason = getErrorCode(errors);
  const {message, location, reason: cause} = errors?.[0] ?? {};

  if (code === HTTPStatusCodes.BAD_REQUEST) {
    if (cause === 'InvalidDateOfBirth') return {mode: 'pan', problems: {date: message ?? ''}};
    if (reason === UNEXPECTED_RESPONSE_FROM_CVL) return 'goOn';
    return {mode: 'pan', problems: {date: SOMETHING_WENT_WRONG}};
  }
  if (code !== HTTPStatusCodes.UNPROCESSABLE_ENTITY) return undefined;
  if (reason === DUPLICATE_PAN)
    return {
      mode: 'pan',
      problems: {
        isDuplicate: true,
        panNumber:
          'There is an existing account with this PAN, please try another PAN or login to the correct account.',
      },
    };
  if (reason === NRI_MOBILE_REQUIRED) {
    const isCodeWrong = location === '/data/contacts/0/region_code';
    return {mode: 'overseas', problems: isCodeWrong ? {isd: ZERO_INITIAL_NOT_ERROR_MESSAGE} : {}};
  }
  if (reason === RI_MOBILE_REQUIRED) return {mode: 'indian', problems: {}};
  return {mode: 'pan', problems: {date: message || SOMETHING_WENT_WRONG}};
}
