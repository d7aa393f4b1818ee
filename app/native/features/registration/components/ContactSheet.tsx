import type {ReactNode} from 'react';
import {Image, type ImageSourcePropType, View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize16Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {INDIA_REGIONAL_CODE} from '#/domain/accountConstants';
import type {NewContact} from '../contactRequests';

type Props = {
  isOpen: boolean;
  onClose: () => void;
  testID: string;
  picture: ImageSourcePropType;
  heading: string;
  /** The texts before and after the contact, which say what this means for it. */
  before: string;
  contact: NewContact;
  after: string;
  children?: ReactNode;
  button: {label: string; testID: string; onPress: () => void};
};

/** Says what verifying a contact will change, and asks whether to go on. */
export const ContactSheet = ({
  isOpen,
  onClose,
  testID,
  picture,
  heading,
  before,
  contact,
  after,
  children,
  button,
}: Props) => (
  <KvBottomSheet open={isOpen} onDismiss={onClose} testID={testID} label={heading}>
    <View style={[atomicStyles.px20, atomicStyles.gap16]}>
      <Image source={picture} resizeMode="contain" style={{width: 96, height: 96}} />
      <View accessible role="heading">
        <KvSize20Weight600 isParagraph>{heading}</KvSize20Weight600>
      </View>
      <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
        {before} <KvSize15Weight520 color={TypographyColors.base}>{withCode(contact)}</KvSize15Weight520>{' '}
        {after}
      </KvSize15Weight440>
      {children}
      <View style={atomicStyles.pt8}>
        <KvButton testID={button.testID} onPress={button.onPress}>
          {button.label}
        </KvButton>
        <KvPressable role="button" onPress={onClose} style={atomicStyles.py14}>
          <KvSize16Weight520 color={TypographyColors.primary} textAlign="center">
            Go back
          </KvSize16Weight520>
        </KvPressable>
      </View>
    </View>
  </KvBottomSheet>
);

/** No line ends between the code and the number. */
export const withCode = ({id, isMobile}: NewContact) =>
  isMobile ? `+${INDIA_REGIONAL_CODE}\u00A0${id}` : id;
