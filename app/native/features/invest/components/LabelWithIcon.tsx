import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';

/** A quiet line, under a card or a field. */
export const LabelWithIcon = ({label, icon}: {label: ReactNode; icon?: ReactNode}) => (
  <View style={[atomicStyles.flexRow, atomicStyles.gap6, atomicStyles.mt10, atomicStyles.mx8]}>
    {!!icon && <View style={atomicStyles.pt3}>{icon}</View>}
    <View style={atomicStyles.flexShrinkOne}>
      <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
        {label}
      </KvSize15Weight440>
    </View>
  </View>
);
