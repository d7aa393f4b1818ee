import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {useRead} from '#/state/store';
import {getIsPrimaryMember} from '../readers';
import {StoppedSheet} from './StoppedSheet';

type Props = {
  isUnSupportedModalVisible: boolean;
  onDismissUnsuportedModal: () => void;
  title: string;
  description: string;
  setUpProfileClick: () => void;
};

/** The account can't be opened, but the user themselves may still have a profile. */
export function UnsupportedModal({
  isUnSupportedModalVisible,
  onDismissUnsuportedModal,
  title,
  description,
  setUpProfileClick,
}: Props) {
  const isPrimary = useRead(getIsPrimaryMember);
  return (
    <StoppedSheet
      isOpen={isUnSupportedModalVisible}
      onDismiss={onDismissUnsuportedModal}
      testID="bottomsheet-unsupported-modal"
      heading={title}
      description={description}
    >
      {isPrimary && (
        <KvButton testID="button-unsupported-cancel" onPress={setUpProfileClick}>
          Create Profile
        </KvButton>
      )}
    </StoppedSheet>
  );
}
