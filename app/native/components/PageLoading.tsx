import {View} from 'react-native';
import {CircleAnimation} from '#/components/overlay/CircleAnimation';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';

/** Lies over a web page until it stands. */
export const PageLoading = () => (
  <View testID="webview-loader" style={[atomicStyles.alignCenter, atomicStyles.bgWhite]}>
    <CircleAnimation />
  </View>
);
