import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvSize15Weight520, TypographyColors} from '#/components/primary/vantile/typography';

/** For a control that has no label of its own. */
export const FieldHeading = ({children}: {children: string}) => (
  <View style={[atomicStyles.pl8, atomicStyles.mb12]}>
    <KvSize15Weight520 color={TypographyColors.base}>{children}</KvSize15Weight520>
  </View>
);
