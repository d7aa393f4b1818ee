import {View} from 'react-native';
import {atomicStyles} from '../atomicStyles';
import {KvFooterButton} from '../buttons/KvFooterButton';
import {KvBottomSheet} from './KvBottomSheet';
import {SheetTitle} from './SheetTitle';

type Props = {
  openModal: boolean;
  handleOnDismiss: () => void;
  heading: string;
  description: string;
  actionButtonText: string;
  handleActionButton: () => void;
  actionButtonTestID?: string;
  isLoading?: boolean;
};

/** A sheet that says one thing and offers one thing to do. */
export const ModalWithAction = ({
  openModal,
  handleOnDismiss,
  heading,
  description,
  actionButtonText,
  handleActionButton,
  actionButtonTestID,
  isLoading,
}: Props) => (
  <KvBottomSheet open={openModal} onDismiss={handleOnDismiss} label={heading}>
    <View style={[atomicStyles.bgWhite, atomicStyles.px12]}>
      <SheetTitle title={heading}>{description}</SheetTitle>
      <View style={atomicStyles.pb12}>
        <KvFooterButton
          buttonActions={[
            {label: actionButtonText, onPress: handleActionButton, testID: actionButtonTestID, isLoading},
          ]}
        />
      </View>
    </View>
  </KvBottomSheet>
);
