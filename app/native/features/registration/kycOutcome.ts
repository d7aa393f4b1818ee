import {
  APPROVED_KYC_STATUS,
  CITIZENSHIP_TYPE,
  KIND,
  KYC_FAILED_STATUS,
  KYC_STATUS_DESCRIPTION,
  KYC_STATUS_HEADING,
  NATIONALITY,
  NATIONALITY_CODE,
} from './constants';
import {getRegistrationData} from './readers';
import {hasUserProfile} from './requests';

/** The texts of the sheet that stops a registration because of the KYC, and where its button leads. */
type KycSheet = {
  heading: string;
  description: string;
  /** Without a label the button reads "Explore Kovantra". */
  ctaText: string;
  leadsTo: 'home' | 'profile' | 'partner';
};

export const FETCH_FAILED: KycSheet = {
  heading: KYC_STATUS_HEADING.KYC_FETCH_FAIL,
  description: KYC_STATUS_DESCRIPTION.KYC_FETCH_FAIL,
  ctaText: '',
  leadsTo: 'home',
};

const INCOMPLETE: readonly string[] = [
  KYC_FAILED_STATUS.KYC_REGISTERED_INCOMPLETE,
  KYC_FAILED_STATUS.ON_HOLD_INCOMPLETE,
  KYC_FAILED_STATUS.UNDER_PROCESS_INCOMPLETE,
];

/** Foreign nationals can't open an account yet, whatever their KYC. */
function isForeigner() {
  const {citizenship_type, nationality} = getRegistrationData(KIND.MEMBER) ?? {};
  return (
    citizenship_type === CITIZENSHIP_TYPE.FOREIGN_NATIONAL ||
    (Boolean(nationality) && nationality !== NATIONALITY.INDIA && nationality !== NATIONALITY_CODE.INDIA)
  );
}

/** "found" lets the investor go on. */
export type KycOutcome = 'found' | KycSheet;

export function outcomeOf(status: string): KycOutcome {
  const leadsTo = hasUserProfile() ? 'home' : 'profile';
  if (APPROVED_KYC_STATUS.includes(status))
    return isForeigner()
      ? {
          heading: KYC_STATUS_HEADING.NOT_SUPPORTED,
          description: KYC_STATUS_DESCRIPTION.NRI,
          ctaText: 'Set Up Profile',
          leadsTo,
        }
      : 'found';
  if (INCOMPLETE.includes(status))
    return {
      heading: KYC_STATUS_HEADING.NOT_SUPPORTED,
      description: KYC_STATUS_DESCRIPTION.NOT_SUPPORTED,
      ctaText: leadsTo === 'home' ? 'Explore Kovantra' : 'Set Up Profile',
      leadsTo,
    };
  if (status === KYC_FAILED_STATUS.NOT_AVAILABLE)
    return {
      heading: KYC_STATUS_HEADING.KYC_VERIFICATION,
      description: KYC_STATUS_DESCRIPTION.KYC_VERIFICATION,
      ctaText: 'Start KYC Verification',
      leadsTo: 'partner',
    };
  return {...FETCH_FAILED, leadsTo};
}
