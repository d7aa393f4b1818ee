import {raiseLoader} from '#/components/overlay/useLoader';
import {isSameId} from '#/domain/ids';
import {fetchUserActionItems, fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {userActions} from '#/features/portfolio/user/userSlice';
import {commonEvents} from '#/services/analytics/events';
import {quietly} from '#/services/quietly';
import type {IsCurrent} from '#/state/guard';
import {useOnFocus} from '#/state/hooks';
import {isSet} from '#/state/linkTexts';
import type {ScreenProps} from '#/state/routes';
import {getState, useAppDispatch} from '#/state/store';
import {useGuard} from '#/state/useGuard';
import {isNothingBelow, resetToHome} from '../backNavigation';
import {KIND, RESUME_CONTEXT} from '../constants';
import {ownerOfForms} from '../hooks/useTyped';
import {useWrite} from '../hooks/useWrite';
import {getMemberId, isMemberPresent, shouldResumeRegistration} from '../readers';
import {callPickList, signUpActions} from '../slice';
import {isRegistrationComplete} from '../status';
import {registrationStepper} from '../steps';

/**
 * The nominees and tax residencies that each member has entered. Neither a failed call nor another member's registration in
 * between makes anybody enter them again.
 */
const lists = new Map<string, Parameters<typeof signUpActions.restoreLists>[0]>();

/** The way into registration: shows nothing itself, and opens the first step that the investor still owes. */
export function CompleteRegistration({navigation, route}: ScreenProps<'complete_registration'>) {
  const dispatch = useAppDispatch();
  const write = useWrite();
  const guard = useGuard();
  const {memberId, registrationStatus} = route.params ?? {};
  const isFamilyMember = isSet(route.params?.isFamilyMember);

  const lead = () =>
    registrationStepper.init({currentRoute: 'complete_registration', currentNavigation: navigation});

  async function start() {
    const isCurrent = guard.begin();
    const investor = memberId ? {id: memberId, status: registrationStatus} : primaryInvestor();
    commonEvents.actionItem.onClick('Debug Log', {
      debug_key: 'Complete Registration',
      debug_value: JSON.stringify(route.params),
    });
    const isSameMember = !isFamilyMember && getMemberId() === investor.id;
    const {nomineeList, areNomineesUnsaved, taxResidency, enabledFatcaOptions} = getState().signUp;
    lists.set(ownerOfForms(), {nomineeList, areNomineesUnsaved, taxResidency, enabledFatcaOptions});
    dispatch(signUpActions.invalidate());
    const {investorId} = (getState().signUp.initialRoute.params ?? {}) as {investorId?: string};
    // An order that waited for somebody else's registration doesn't follow this one.
    if (investorId && !isSameId(investorId, investor.id)) dispatch(signUpActions.setInitialRoute({}));
    if (!isFamilyMember) {
      dispatch(signUpActions.setMemberId(investor.id ?? ''));
      const own = lists.get(ownerOfForms());
      if (own) dispatch(signUpActions.restoreLists(own));
    }
    if (!isSameMember) {
      // Another member has contacts of their own to choose from.
      dispatch(signUpActions.setMobileContactSelected(false));
      dispatch(signUpActions.setEmailContactSelected(false));
      dispatch(signUpActions.setMobilePresentAlready(false));
      dispatch(signUpActions.setEmailPresentAlready(false));
    }
    const lowerLoader = raiseLoader();
    lead();
    // Without the lists it goes on too: the forms ask for them again.
    await quietly(() => dispatch(callPickList()));
    if (!isCurrent()) return lowerLoader();
    if (isFamilyMember) {
      lowerLoader();
      return addFamilyMember();
    }
    dispatch(signUpActions.setSignupState(memberId ? 'partial signup' : 'signup'));
    await fetchUpdateRegistrationDetails(investor, lowerLoader, isCurrent);
  }

  function addFamilyMember() {
    dispatch(userActions.setIsFamilyMember(true));
    dispatch(signUpActions.setInitialRoute({name: 'accounts'}));
    dispatch(signUpActions.setSignupState('signup'));
    registrationStepper.nextRoute();
  }

  async function fetchUpdateRegistrationDetails(
    {id, status}: Investor,
    lowerLoader: () => void,
    isCurrent: IsCurrent,
  ) {
    const name = isMemberPresent() ? {} : {first_name: getState().user.userDetailsResponse?.name};
    const isAnswered = await write({
      api_version: '1.0',
      context: RESUME_CONTEXT,
      data: [{kind: KIND.MEMBER, id, ...name}],
    });
    const isOwed = !status || (shouldResumeRegistration(status) && !isRegistrationComplete());
    // The account was opened elsewhere, and what has led here still takes it for unfinished.
    if (isAnswered && !isOwed && isCurrent()) await reload();
    lowerLoader();
    if (!isCurrent()) return;
    lead();
    if (isAnswered && isOwed) registrationStepper.nextRoute();
    else leave();
  }

  /** Without an answer the investor goes on with what was known. */
  const reload = () => {
    const {leadID} = getState().user;
    return quietly(() =>
      Promise.allSettled([
        fetchUserDetails(dispatch, leadID, {userProfile: true}),
        fetchUserActionItems(dispatch, leadID),
      ]),
    );
  };

  /** Without a step to open, there is nothing to see here. */
  function leave() {
    if (isNothingBelow(navigation, 1)) resetToHome(navigation);
    else navigation.goBack();
  }

  useOnFocus(() => {
    start();
  });
  return null;
}

type Investor = {id?: string; status?: string | null};

function primaryInvestor(): Investor {
  const {memberDetails} = getState().user;
  return {id: memberDetails?.id, status: memberDetails?.product_accounts?.[0]?.registration_status};
}
