import type {ReactNode} from 'react';
import {View} from 'react-native';
import {Lock} from '#/components/icons/Lock';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';

type Props = {
  /** Shown in front of the title. */
  badge?: ReactNode;
  title: string;
  description: string;
  button: string;
  onPress: () => void;
  children: ReactNode;
};

/** Shows a picture of a feature that is still locked, and the button that unlocks it. */
export const LockedCard = ({badge, title, description, button, onPress, children}: Props) => (
  <View style={[atomicStyles.bgWhite, atomicStyles.cardRadius, atomicStyles.overflowHidden]}>
    {children}
    <View style={[atomicStyles.pa16, atomicStyles.gap12]}>
      <View
        style={[atomicStyles.flexRowVerticalCenter, atomicStyles.justifyContentCenter, atomicStyles.gap6]}
      >
        {badge}
        <KvSize16Weight520 isParagraph textAlign="center">
          {title}
        </KvSize16Weight520>
      </View>
      <KvSize15Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
        {description}
      </KvSize15Weight440>
      <KvButton
        variant="darkGray"
        prefixIcon={<Lock />}
        additionalStyles={atomicStyles.mt8}
        onPress={onPress}
      >
        {button}
      </KvButton>
    </View>
  </View>
);
