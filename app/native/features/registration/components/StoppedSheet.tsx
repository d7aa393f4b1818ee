import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {freshChatApp} from '#/services/analytics/chat';

type Props = {
  isOpen: boolean;
  onDismiss: () => void;
  testID: string;
  heading: string;
  description: string;
  /** The button that leads on, if any. */
  children?: ReactNode;
};

/** Why the registration can't go on, and whom to ask about it. */
export const StoppedSheet = ({isOpen, onDismiss, testID, heading, description, children}: Props) => (
  <KvBottomSheet open={isOpen} onDismiss={onDismiss} testID={testID} label={heading}>
    <View style={[atomicStyles.px20, atomicStyles.gap16]}>
      <View accessible role="heading">
        <KvSize20Weight600 isParagraph>{heading}</KvSize20Weight600>
      </View>
      <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
        {description}
      </KvSize15Weight440>
      {children}
      <KvPressable role="button" onPress={() => freshChatApp.showConversations()} style={atomicStyles.py6}>
        <KvSize16Weight520 color={TypographyColors.primary} textAlign="center">
          Contact Us
        </KvSize16Weight520>
      </KvPressable>
    </View>
  </KvBottomSheet>
);
