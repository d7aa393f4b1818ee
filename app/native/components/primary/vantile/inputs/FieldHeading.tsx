import {View} from 'react-native';
import {atomicStyles} from '../atomicStyles';
import {KvSize15Weight520, TypographyColors} from '../typography';

/** Stands above a control that has no label of its own, as a field's label does. */
export const FieldHeading = ({children}: {children: string}) => (
  <View style={[atomicStyles.pl8, atomicStyles.mb12]}>
    <KvSize15Weight520 color={TypographyColors.base}>{children}</KvSize15Weight520>
  </View>
);
