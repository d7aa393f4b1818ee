import type {ViewProps} from 'react-native';
import {baseColors} from '../baseColors';

/** A switch that is off keeps the phone's own track. */
export const switchColors = {trackColor: {true: baseColors.blue_600}, thumbColor: baseColors.white};

/** A phone's switch is large enough. */
export const switchMargin: ViewProps = {};
