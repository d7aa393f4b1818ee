import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {SearchBar} from '../SearchBar';

/** The search for funds, in white for the page's coloured background. */
export const FundSearch = () => (
  <View style={atomicStyles.screenSpace}>
    <SearchBar
      iconColor={baseColors.white}
      textColor={baseColors.white}
      backgroundColor={baseColors.white_100}
    />
  </View>
);
