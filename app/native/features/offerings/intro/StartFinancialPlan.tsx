import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {Checkpoint} from '../components/Checkpoint';

export const StartFinancialPlan = ({
  isModalOpen,
  onDismiss,
}: {
  isModalOpen: boolean;
  onDismiss: () => void;
}) => (
  <KvBottomSheet open={isModalOpen} onDismiss={onDismiss}>
    <Checkpoint
      closeModal={onDismiss}
      routeToNavigate="financial_plan_form"
      header="Ready to get started?"
      supportingStatement="Before we dive in make sure you have these details to design a plan thats perfect for you."
      isSublist
    />
  </KvBottomSheet>
);
