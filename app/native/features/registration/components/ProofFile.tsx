import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize14Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';

/** The document that was chosen. */
export const ProofFile = ({icon, title, note}: {icon: ReactNode; title: string; note: string}) => (
  <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.gap12]}>
    <View style={[atomicStyles.borderGray, atomicStyles.br8, atomicStyles.pa10]}>{icon}</View>
    <View style={[atomicStyles.flexOne, atomicStyles.gap4]}>
      <KvSize16Weight520 isParagraph>{title}</KvSize16Weight520>
      <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
        {note}
      </KvSize14Weight440>
    </View>
  </View>
);
