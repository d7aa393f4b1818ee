/*
 * Draws a thin grey line, with optional equal room above and below.
 */
import {View} from 'react-native';
import {baseColors} from '../baseColors';

export const Divider = ({marginVertical}: {marginVertical?: number}) => (
  <View style={{height: 1, backgroundColor: baseColors.gray_300, marginVertical}} />
);
