import {PersonProofCard} from '../components/PersonProofCard';
import {SignupLayout} from '../components/SignupLayout';
import {KIND} from '../constants';
import {usePersonProof} from '../hooks/usePersonProof';

/** Asks a person of Indian origin for the card that says so. */
export function AddPioCard() {
  const {isReady, isLoading, handIn} = usePersonProof();
  return (
    <SignupLayout
      title="Verify your documentation"
      buttonActions={[
        {
          label: 'Continue',
          testID: 'button-add-pio-card',
          isLoading,
          disabled: !isReady,
          onPress: () => handIn(KIND.PIO_OCI_CARD, 'Add PIO/OCI card'),
        },
      ]}
    >
      <PersonProofCard
        title="PIO/OCI Proof"
        instruction="Please submit your OCI card/PIO card to confirm your eligibility to avail OCI-specific features."
        testID="add-pio-card"
      />
    </SignupLayout>
  );
}
