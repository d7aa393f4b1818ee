import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvBottomSheet} from '#/components/primary/vantile/KvBottomSheet';
import {KvButton} from '#/components/primary/vantile/KvButton';
import {KvPressable} from '#/components/primary/vantile/KvPressable';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {freshChatApp} from '#/features/engagement/chat';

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
export function KycStatusModal({
  modalOpen,
  onDismiss,
  heading,
  description,
  ctaText,
  handleProfileCreation,
}: Props) {
  return (
    <KvBottomSheet open={modalOpen} onDismiss={onDismiss} testID="bottomsheet-kyc-failed">
      <View style={[atomicStyles.px20, atomicStyles.gap16]}>
        <KvSize20Weight600>{heading}</KvSize20Weight600>
        <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
          {description}
        </KvSize15Weight440>
        <KvButton
          testID={ctaText ? 'button-kyc-cancel' : 'button-explore-kovantra'}
          onPress={handleProfileCreation}
        >
          {ctaText || 'Explore Kovantra'}
        </KvButton>
        <KvPressable onPress={() => freshChatApp.showConversations()}>
          <KvSize16Weight520 color={TypographyColors.primary} textAlign="center">
            Contact Us
          </KvSize16Weight520>
        </KvPressable>
      </View>
    </KvBottomSheet>
  );
}
