import {View} from 'react-native';
import {atomicStyles} from '../atomicStyles';
import {KvSize15Weight520, TypographyColors} from '../typography';

/** The label above a field, and above a control that has none of its own. */
export const FieldHeading = ({children}: {children: string}) => (
  <View style={[atomicStyles.pl8, atomicStyles.mb10]}>
    <KvSize15Weight520 color={TypographyColors.base} isParagraph>
      {children}
    </KvSize15Weight520>
  </View>
);
