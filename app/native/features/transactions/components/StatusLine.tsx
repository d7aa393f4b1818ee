import type {ReactNode} from 'react';
import {View} from 'react-native';
import {KvSize14Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {transactionStyles} from '../styles';

/** A note at the foot of a card. */
export const StatusLine = ({icon, children}: {icon: ReactNode; children: string}) => (
  <View style={[transactionStyles.transactionStatus, transactionStyles.fundSheetBottomInfo]}>
    <View>{icon}</View>
    <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
      {children}
    </KvSize14Weight440>
  </View>
);
