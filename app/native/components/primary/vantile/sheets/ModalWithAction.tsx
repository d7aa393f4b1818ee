import {View} from 'react-native';
import {atomicStyles} from '../atomicStyles';
import {KvFooterButton} from '../buttons/KvFooterButton';
import {KvSize15Weight440, KvSize20Weight600, TypographyColors} from '../typography';
import {KvBottomSheet} from './KvBottomSheet';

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
      <View style={atomicStyles.px8}>
        <View role="heading" style={atomicStyles.pt10}>
          <KvSize20Weight600 isParagraph>{heading}</KvSize20Weight600>
        </View>
        <View style={atomicStyles.pt6}>
          <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
            {description}
          </KvSize15Weight440>
        </View>
      </View>
      <View style={[atomicStyles.pt24, atomicStyles.pb12]}>
        <KvFooterButton
          buttonActions={[
            {label: actionButtonText, onPress: handleActionButton, testID: actionButtonTestID, isLoading},
          ]}
        />
      </View>
    </View>
  </KvBottomSheet>
);
