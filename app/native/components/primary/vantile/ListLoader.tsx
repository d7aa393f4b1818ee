import {ActivityIndicator, View} from 'react-native';
import {atomicStyles} from './atomicStyles';
import {baseColors} from './baseColors';

/** Turns below a list while more of it is being loaded. */
export const ListLoader = () => (
  <View testID="list-loader" style={[atomicStyles.alignItemsCenter, atomicStyles.py20]}>
    <ActivityIndicator aria-label="Loading" color={baseColors.orange_600} />
  </View>
);
