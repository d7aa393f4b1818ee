import {registrationEvents} from '#/services/analytics/registrationEvents';
import {openExternalLink} from '#/services/analytics/urls';
import {KYC_VERIFICATION_LINK} from '#/services/config';
import {useStackNavigation} from '#/state/hooks';
import {useAppDispatch, useRead} from '#/state/store';
import {redirectToProfileFlow, resetToHome} from '../backNavigation';
import {KIND} from '../constants';
import type {KycOutcome} from '../kycOutcome';
import {getMemberId, getRegistrationData} from '../readers';
import {signUpActions} from '../slice';
import {KycStatusModal} from './KycStatusSheet';
import {KycSuccessModal} from './KycSuccessModal';

type Props = {outcome?: KycOutcome; panNumber: string; onClose: () => void; onSuccess: () => void};

/** Tells what a PAN's KYC means for the investor, and leads on from there. */
export function KycOutcomeSheet({outcome, panNumber, onClose, onSuccess}: Props) {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const member = useRead(() => getRegistrationData(KIND.MEMBER));
  const sheet = typeof outcome === 'object' ? outcome : undefined;

  function follow() {
    onClose();
    if (sheet?.leadsTo === 'home') return resetToHome(navigation);
    dispatch(signUpActions.setIsProfileCreated(true));
    if (sheet?.leadsTo === 'profile') return redirectToProfileFlow(navigation, dispatch);
    registrationEvents.unsuccessfulFetchEvent.onClick('KYC Redirect Click', {
      investor_id: getMemberId(),
      redirect_kyc: true,
    });
    openExternalLink(KYC_VERIFICATION_LINK);
  }

  return (
    <>
      <KycSuccessModal
        isKycSucessModalVisible={outcome === 'found'}
        panData={member}
        panNumber={panNumber}
        handleSuccessModal={onSuccess}
        onDismiss={onClose}
      />
      <KycStatusModal
        modalOpen={sheet !== undefined}
        onDismiss={onClose}
        heading={sheet?.heading ?? ''}
        description={sheet?.description ?? ''}
        ctaText={sheet?.ctaText ?? ''}
        handleProfileCreation={follow}
      />
    </>
  );
}
