import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {StoppedSheet} from './StoppedSheet';

type Props = {
  modalOpen: boolean;
  onDismiss: () => void;
  heading: string;
  description: string;
  /** Without a label the button reads "Explore Kovantra". */
  ctaText: string;
  handleProfileCreation: () => void;
};

/** Tells of a KYC that stops the normal way, and offers what can be done instead. */
export const KycStatusModal = ({modalOpen, ctaText, handleProfileCreation, ...sheet}: Props) => (
  <StoppedSheet {...sheet} isOpen={modalOpen} testID="bottomsheet-kyc-failed">
    <KvButton
      testID={ctaText ? 'button-kyc-cancel' : 'button-explore-kovantra'}
      onPress={handleProfileCreation}
    >
      {ctaText || 'Explore Kovantra'}
    </KvButton>
  </StoppedSheet>
);
