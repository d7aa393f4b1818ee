import {View} from 'react-native';
import {ChevronDown} from '#/components/icons/ChevronDown';
import {ChevronUp} from '#/components/icons/ChevronUp';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';

export const ToggleButton = ({toggled = false}: {toggled?: boolean}) => (
  <View style={atomicStyles.ml8}>{toggled ? <ChevronUp fill={baseColors.gray_500} /> : <ChevronDown />}</View>
);
