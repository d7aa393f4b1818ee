import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {Divider} from '#/components/primary/vantile/layout/Divider';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {DEFAULT_USER_NAME} from '../constants';
import {ResultSheet} from './ResultSheet';

type Props = {
  isKycSucessModalVisible: boolean;
  /** The member as the service knows them now. */
  panData?: {first_name?: string | null};
  panNumber: string;
  handleSuccessModal: () => void;
  /** Back to the form, from which there is a way out. */
  onDismiss: () => void;
};

/** Shows whose KYC was found. */
export function KycSuccessModal({
  isKycSucessModalVisible,
  panData,
  panNumber,
  handleSuccessModal,
  onDismiss,
}: Props) {
  const name = panData?.first_name;
  return (
    <ResultSheet
      isOpen={isKycSucessModalVisible}
      onDismiss={onDismiss}
      testID="modal-kyc-success"
      label="Your KYC information has been fetched"
    >
      <View accessible role="heading">
        <KvSize20Weight600 isParagraph>Your KYC information has been fetched</KvSize20Weight600>
      </View>
      <View style={[atomicStyles.bgGray50, atomicStyles.cardContainer, atomicStyles.my24]}>
        {!!name && name !== DEFAULT_USER_NAME && (
          <>
            <Row testID="text-kyc-modal-name" label="Name" value={name} />
            <Divider marginVertical={14} />
          </>
        )}
        <Row testID="modal-kyc-success-pan" label="PAN" value={panNumber} />
      </View>
      <KvButton testID="button-kyc-success" onPress={handleSuccessModal}>
        Continue
      </KvButton>
    </ResultSheet>
  );
}

const Row = ({label, value, testID}: {label: string; value: string; testID: string}) => (
  <View testID={testID} style={[atomicStyles.flexRow, atomicStyles.gap12]}>
    <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
      {label}
    </KvSize15Weight440>
    <View style={atomicStyles.flexOne}>
      <KvSize15Weight520 isParagraph textAlign="right">
        {value}
      </KvSize15Weight520>
    </View>
  </View>
);
