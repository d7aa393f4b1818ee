import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {SearchBar} from '../SearchBar';

/** The way to the funds, on the page's colours. */
export const FundSearch = () => (
  <View style={atomicStyles.screenSpace}>
    <SearchBar
      iconColor={baseColors.white}
      textColor={baseColors.white}
      backgroundColor={baseColors.white_100}
    />
  </View>
);
