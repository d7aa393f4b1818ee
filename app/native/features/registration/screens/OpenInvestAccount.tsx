/*
 * Looks up the KYC for a PAN and date of birth, saves them with the service, and then either opens
 * a sheet with the outcome or starts the vendor's KYC flow. The lookup comes first, and the save
 * follows only if it brought a status. A refused save may switch the screen to one of the two
 * mobile number forms, from where the same button runs the whole path again with the number added.
 * Typed values go through useTyped, while the records and the last KYC status are read from the
 * store when needed.
 */
import {useState} from 'react';
import {withLoader} from '#/components/overlay/useLoader';
import {PAN_LENGTH} from '#/domain/accountConstants';
import {formateDateForDatePicker} from '#/domain/dates';
import {getMemberDetailById} from '#/domain/members';
import {validatePANNumber} from '#/domain/validators';
import {logAppsFlyerEvent} from '#/services/analytics/attribution';
import {logFirebaseEvent} from '#/services/analytics/events';
import {registrationEvents} from '#/services/analytics/registrationEvents';
import {getRemoteValue} from '#/services/remoteConfig';
import {useOnFocus, useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {getState, useAppDispatch, useAppSelector, useRead} from '#/state/store';
import {signupBackNavigation} from '../backNavigation';
import {KycOutcomeSheet} from '../components/KycOutcomeSheet';
import {IndianMobile, isMobileComplete, NO_MOBILE, OverseasMobile} from '../components/MobileRequired';
import {PanForm} from '../components/PanForm';
import {SignupLayout} from '../components/SignupLayout';
import {APPROVED_KYC_STATUS, advisoryAgreementStatusConstants, KIND} from '../constants';
import {useNextStep} from '../hooks/useNextStep';
import {useSignupBack} from '../hooks/useSignupBack';
import {useTyped} from '../hooks/useTyped';
import {lookUpKyc} from '../kycLookup';
import {FETCH_FAILED, type KycOutcome, outcomeOf} from '../kycOutcome';
import {HYPERVERGE_KYC_REMOTE_CONFIG_KEY, HYPERVERGE_NKYC_REMOTE_CONFIG_KEY} from '../kycVendor';
import {getIsPrimaryMember, getMemberId, getRegistrationData} from '../readers';
import {type PanProblems, type PanScreenMode, readPanRefusal} from '../refusals';
import {openInvestAccountCallHelper} from '../requests';
import {callUpdateRegistrationDetails, signUpActions} from '../slice';
import {isEmailVerified, isMinorAccount} from '../status';
import {registrationStepper} from '../steps';
import {handleHypervergeFlow} from '../vendorKyc';

const TITLES: Record<PanScreenMode, string> = {
  pan: 'Open an investment account',
  overseas: 'Enter your overseas mobile number',
  indian: 'Enter your mobile number',
};

/** Asks for PAN and date of birth, and for a mobile number where the service wants one; the KYC decides what follows. */
export function OpenInvestAccount({navigation, route}: ScreenProps<'open_invest_account'>) {
  const dispatch = useAppDispatch();
  const openNextStep = useNextStep();
  const isLookingUp = useAppSelector(state => state.signUp.isKycStatusLoading);
  const isLoaderShown = useAppSelector(state => state.loader.isLoaderVisible);
  // With one of the listed advisory agreement statuses the member's PAN is passed to the form as
  // fixed.
  const isPanFixed = useAppSelector(state =>
    advisoryAgreementStatusConstants.includes(
      getMemberDetailById(state, getMemberId())?.advisory_agreement_status ?? '',
    ),
  );

  // The saved PAN is only the starting value; what was typed earlier comes back after the screen
  // was closed. The PAN shown may therefore differ from the saved one.
  const [pan, setPan] = useTyped('open_invest_account pan', savedPan);
  const [dateOfBirth, setDateOfBirth] = useTyped('open_invest_account date', savedDateOfBirth);
  // Decides which form is shown, which title it has and which mobile numbers go along with the
  // save.
  const [mode, setMode] = useState<PanScreenMode>('pan');
  const [mobile, setMobile] = useTyped('open_invest_account mobile', () => NO_MOBILE);
  // A PAN that is already complete is checked at once, so its error shows without any typing. An
  // empty or half-typed one starts with no error.
  const [problems, setProblems] = useState<PanProblems>(() =>
    pan.length === PAN_LENGTH ? validatePANNumber(pan) : {},
  );
  // Undefined means that no outcome is to be shown.
  const [outcome, setOutcome] = useState<KycOutcome>();
  const isMinor = useRead(() => isMinorAccount(dateOfBirth));

  useOnMount(() => {
    logAppsFlyerEvent('enter_pan_pv');
    logFirebaseEvent('enter_pan_pv');
    registrationEvents.openInvestAccount.onLoad('Enter PAN PV');
    registrationStepper.init({
      currentRoute: {route: route.name, params: {isFamilyMember: true}},
      currentNavigation: navigation,
    });
  });

  const {isBackNavigation, didBackFromOtherScreen} = route.params ?? {};
  // On focus the last KYC status may reopen the sheet, and on leaving the sheet is cleared, so
  // that it doesn't stay set behind another screen.
  useOnFocus(() => {
    const lastOutcome = outcomeOf(getState().signUp.kycStatusResponse?.status ?? '');
    // Another PAN may have been typed since, or looked up in vain.
    const isFound = lastOutcome === 'found' && pan === savedPan() && dateOfBirth === savedDateOfBirth();
    // After a back navigation only a found KYC is told again, and only for the PAN and date that
    // are saved. With didBackFromOtherScreen the last outcome is shown whatever it was.
    if (isBackNavigation && isFound) setOutcome('found');
    else if (didBackFromOtherScreen) setOutcome(lastOutcome);
    return () => setOutcome(undefined);
  });

  // From a mobile number form, back leads to the PAN form on this same screen; only from there
  // does it leave.
  useSignupBack({onBack: () => (mode === 'pan' ? signupBackNavigation(navigation) : setMode('pan'))});

  // Each await is a point where the user may have left or the service may have refused, so the
  // steps after it depend on its answer. Nothing here changes the outcome to a KYC result before
  // the save has been answered.
  async function handleOpenInvestmentAccount() {
    // The lookup gets a way to ask whether this screen is still in front. No result at all ends
    // the attempt without a message.
    const found = await lookUpKyc(pan, dateOfBirth, () => navigation.isFocused());
    if (!found) return;
    // A result without a status counts as a failed fetch: the sheet says so, and nothing is saved.
    if (!found.status) {
      registrationEvents.openInvestAccount.onLoad('KYC Fetch Unsuccessful');
      return setOutcome(FETCH_FAILED);
    }
    const {isd, overseas, indian} = mobile;
    // The spread fills the optional arguments after the date by position. The PAN form adds none,
    // the overseas form adds the country code and number, and the Indian form adds two empty
    // strings so that its number lands in the third place.
    const numbers = {pan: [], overseas: [isd, overseas], indian: ['', '', indian]}[mode];
    const answer = await withLoader(
      dispatch(callUpdateRegistrationDetails(openInvestAccountCallHelper(pan, dateOfBirth, ...numbers))),
      'Fetching your details',
    );
    // The save can outlast the visit. Without this check a late answer would open a sheet or start
    // the vendor's flow from a screen the user has left.
    if (!navigation.isFocused()) return;

    // The number is saved with the PAN, and isn't asked for again.
    if (callUpdateRegistrationDetails.fulfilled.match(answer)) setMode('pan');
    // A saved PAN goes on. A refused one is read into one of three answers: go on all the same,
    // stop here, or show a form with its problems.
    const refusal = callUpdateRegistrationDetails.rejected.match(answer)
      ? readPanRefusal(answer.payload)
      : 'goOn';
    // The status is the one from the lookup, not from the answer to the save.
    if (refusal === 'goOn') return handleKycStatus(found.status);
    if (!refusal) return;
    if (refusal.problems.isDuplicate)
      registrationEvents.openInvestAccount.onClick('Duplicate PAN Signup Detected');
    // With the mode 'overseas', for example, the PAN form gives way to the overseas number, and
    // the next press sends the PAN again together with that number. With 'pan' the form stays and
    // shows the problems.
    setMode(refusal.mode);
    setProblems(refusal.problems);
  }

  /** Keeps what the vendor's screens need, also for another try. */
  function keepForVendor() {
    // The contact is read from the store at the time of the call, and a missing address or name is
    // kept as an empty string.
    const {emailContact} = getState().user;
    dispatch(
      signUpActions.setHypervergeUserData({
        dob: dateOfBirth,
        panNumber: pan,
        email: emailContact?.communication_id ?? '',
        memberId: getMemberId(),
        name: getRegistrationData(KIND.MEMBER)?.first_name ?? '',
      }),
    );
  }

  // Ends in the vendor's flow or in the sheet, never in both. A status that isn't found but is
  // among the approved ones goes to the sheet without an event for a failed fetch.
  function handleKycStatus(status: string) {
    setProblems({});
    logFirebaseEvent('kyc_fetch', {status});
    // Done before the branches, because the vendor's flow may start right below or later from the
    // sheet's success button.
    keepForVendor();
    const next = outcomeOf(status);
    const investor = {investor_id: getMemberId(), status};
    if (next === 'found') registrationEvents.openInvestAccount.onLoad('KYC Fetch Complete', investor);
    else if (!APPROVED_KYC_STATUS.includes(status)) {
      // Returning here leaves the outcome unset, so no sheet opens over the vendor's flow.
      if (isNewKycOffered()) return handleHypervergeFlow(navigation);
      registrationEvents.unsuccessfulFetchEvent.onLoad('KYC Fetch Unsuccessful PV', {
        ...investor,
        redirect_kyc: true,
      });
    }
    setOutcome(next);
  }

  // Runs when the user confirms the sheet. The sheet is closed first, since either way on leads
  // away from this screen.
  function handleSuccessModal() {
    setOutcome(undefined);
    // The investor may have settled for a profile before, and opens an account after all.
    dispatch(signUpActions.setIsProfileCreated(false));
    // Unless the found KYC has to be checked by the vendor too, the registration simply takes its
    // next step.
    if (!isFoundKycChecked()) return openNextStep();
    keepForVendor();
    if (getState().signUp.kycStatusResponse) handleHypervergeFlow(navigation);
  }

  // This is asked for in the mobile modes as well, because each press looks up and sends the PAN
  // and date again. A minor's date of birth keeps the button disabled.
  const isPanComplete = pan.length === PAN_LENGTH && !problems.panNumber && dateOfBirth !== '' && !isMinor;
  // The PAN form needs no number. In the other two modes the number has to be complete for its
  // kind, and the country code must have no open error.
  const isNumberComplete = mode === 'pan' || (isMobileComplete(mobile, mode === 'overseas') && !problems.isd);
  const mobileProps = {
    mobile,
    isdError: problems.isd,
    onChange(next: typeof mobile) {
      setMobile(next);
      // Only a changed country code clears its error. Correcting the number alone leaves it, and
      // the button stays disabled.
      if (next.isd !== mobile.isd) setProblems({...problems, isd: ''});
    },
  };
  return (
    <SignupLayout
      title={TITLES[mode]}
      intro={mode === 'pan' ? 'As per SEBI regulations, we need your PAN to open an investment account.' : ''}
      footerNote={
        mode === 'pan' && !isMinor && !problems.panNumber
          ? 'By clicking Continue, you give Kovantra permission to download your KYC record.'
          : ''
      }
      buttonActions={[
        {
          label: 'Continue',
          testID: 'button-investment-account',
          isLoading: isLookingUp,
          disabled: !isPanComplete || !isNumberComplete,
          onPress: handleOpenInvestmentAccount,
        },
      ]}
    >
      {mode === 'pan' && (
        <PanForm
          pan={pan}
          onPan={setPan}
          problems={problems}
          onProblems={setProblems}
          isPanFixed={isPanFixed}
          dateOfBirth={dateOfBirth}
          onDateOfBirth={setDateOfBirth}
          isMinor={isMinor}
          isBusy={isLookingUp || isLoaderShown}
        />
      )}
      {mode === 'overseas' && <OverseasMobile {...mobileProps} />}
      {mode === 'indian' && <IndianMobile {...mobileProps} />}
      <KycOutcomeSheet
        outcome={outcome}
        panNumber={pan}
        onClose={() => setOutcome(undefined)}
        onSuccess={handleSuccessModal}
      />
    </SignupLayout>
  );
}

/**
 * Functions rather than values, so that each focus compares the typed PAN and date with the
 * records of that moment and not with those of the first render.
 */
const savedPan = () => getRegistrationData(KIND.PAN)?.account_number ?? '';
/**
 * The saved date takes the date picker's format, because it both fills the field and is compared
 * with what the field holds.
 */
const savedDateOfBirth = () => formateDateForDatePicker(getRegistrationData(KIND.MEMBER)?.date_of_birth);

const isOn = (key: string) => Boolean(getRemoteValue(key, 'boolean'));

/** The vendor does a new KYC only for the investors themselves, and needs their e-mail address. */
const isNewKycOffered = () =>
  Boolean(getIsPrimaryMember() && getState().user.emailContact?.communication_id) &&
  isOn(HYPERVERGE_NKYC_REMOTE_CONFIG_KEY);

/**
 * All three conditions must hold. The vendor's check of a found KYC needs a verified e-mail
 * address, where a new KYC asks only that there is one.
 */
const isFoundKycChecked = () =>
  Boolean(getIsPrimaryMember()) && isOn(HYPERVERGE_KYC_REMOTE_CONFIG_KEY) && isEmailVerified();
