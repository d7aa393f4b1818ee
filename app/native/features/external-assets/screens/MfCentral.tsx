import {useEffect, useState} from 'react';
import {GoHome} from '#/components/GoHome';
import {useSuccessToast} from '#/components/primary/vantile/sheets/useSuccessToast';
import {useStepBack} from '#/components/useStepBack';
import {getMemberDetailById} from '#/domain/members';
import {fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {userActions} from '#/features/portfolio/user/userSlice';
import {quietly} from '#/services/quietly';
import {useOnFocus, useOnMount, useStackNavigation} from '#/state/hooks';
import {isSet} from '#/state/linkTexts';
import type {Routes, ScreenProps} from '#/state/routes';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';
import {useGuard} from '#/state/useGuard';
import {FundOtpStep} from '../components/FundOtpStep';
import {FundRequestForm} from '../components/FundRequestForm';
import {externalInvestmentEvents} from '../events';
import {externalInvestmentActions as actions, getAccountStatement} from '../externalInvestmentSlice';
import {showMember} from '../importing/afterImport';
import {announceFunds, awaitImportedFunds, isFreeToLead, returnToPlan} from '../importing/fundImport';
import {useFetchingCover} from '../importing/useFetchingCover';
import {useFundRequest} from '../importing/useFundRequest';

/** Imports a member's mutual funds from MF Central. */
export function MfCentral({route: {params}}: ScreenProps<'add_mf'>) {
  const memberId = useAppSelector(({user}) => user.activeMember?.id);
  return memberId ? <FundImport {...params} memberId={memberId} /> : <GoHome />;
}

function FundImport({memberId, type, shouldRedirectToFp}: Routes['add_mf'] & {memberId: string}) {
  const dispatch = useAppDispatch();
  const navigation = useStackNavigation();
  const showToast = useSuccessToast();
  const leadId = useAppSelector(({user}) => user.leadID);
  const isOtpSent = useAppSelector(({externalInvestment}) => !!externalInvestment.casRequestOtpRef);
  const isForNewMember = type === 'add';
  const request = useFundRequest();
  const guard = useGuard();
  const [isFetching, setIsFetching] = useState(false);
  useFetchingCover(isFetching);

  // A link may have opened a page above this one on which another member was chosen, so choose this member again.
  const [openedFor] = useState(memberId);
  useOnFocus(() => {
    const member = getMemberDetailById(getState(), openedFor);
    if (member && member.id !== memberId) dispatch(userActions.setActiveMember(member));
  });

  // Somebody who came with the one-time password already sent has never seen the form, so going back doesn't lead there.
  const [isFormKnown] = useState(!isOtpSent);
  function backToForm() {
    dispatch(actions.invalidatedCasRef());
    quietly(() => dispatch(getAccountStatement()));
  }
  useStepBack({onBack: isOtpSent && isFormKnown ? backToForm : undefined});

  useOnMount(() => {
    quietly(() => dispatch(getAccountStatement()));
    fetchUserDetails(dispatch, leadId, {udsFinance: true, udsAggregate: true});
    let isDropped = false;
    function dropRequest() {
      if (!isDropped) dispatch(actions.invalidatedCasRef());
      isDropped = true;
    }
    // Drop the request as soon as the screen is being left: once it has slid away, the next request may already be out.
    const stopListening = navigation.addListener('beforeRemove', dropRequest);
    return () => {
      stopListening();
      // A link takes the screen away without `beforeRemove`.
      dropRequest();
    };
  });
  useEffect(() => {
    externalInvestmentEvents.onLoad.externalInvestmentLoad('Enter CAS Email PV', {
      instrument_updated: 'Mutual Funds',
    });
  }, [type]);

  /**
   * Loads the imported funds, even after the screen was left. But then it doesn't take the investor out of a
   * form or a payment.
   */
  async function fetchFunds() {
    const isCurrent = guard.begin();
    const ownerId = request.owner?.id ?? memberId;
    const announce = () => announceFunds(ownerId, isForNewMember);
    announce();
    setIsFetching(true);
    const isSamePerson = await awaitImportedFunds();
    setIsFetching(false);
    if (!isSamePerson) return;
    // Announce again: the investor may have closed the first notice, before the funds had arrived.
    announce();
    if (!isFreeToLead(isCurrent)) return;
    if (!isSet(shouldRedirectToFp)) return showMember(ownerId);
    showToast('Mutual Funds added. Redirecting....');
    returnToPlan(ownerId, isCurrent);
  }

  return isOtpSent ? (
    <FundOtpStep request={request} onConfirmed={fetchFunds} />
  ) : (
    <FundRequestForm request={request} isUpdate={type === 'update'} />
  );
}
