import {StyleSheet} from 'react-native';
import {CARD_MIN_HEIGHT, INDEX_INITIAL_VALUE} from '#/domain/numbers';
import {baseColors} from '../baseColors';

const top = {borderTopLeftRadius: 13, borderTopRightRadius: 13};
const bottom = {borderBottomLeftRadius: 13, borderBottomRightRadius: 13};

/** Only the first card of a stack is round above, and only its last one below. */
export const getRadiusTop = (position: number) => (position === INDEX_INITIAL_VALUE ? top : undefined);

export const getRadiusBottom = (length: number, position: number) =>
  position === length - 1 ? bottom : undefined;

export const stackCardStyles = StyleSheet.create({
  containerStyle: {backgroundColor: baseColors.white, minHeight: CARD_MIN_HEIGHT},
  containerStyleDisabled: {backgroundColor: baseColors.gray_300, minHeight: CARD_MIN_HEIGHT},
  dividerStyle: {borderTopWidth: 1, borderTopColor: baseColors.gray_200},
  baseCardChevronAlignment: {marginTop: -2},
});
