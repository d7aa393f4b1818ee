import {StyleSheet} from 'react-native';
import {baseColors, kvLightColors} from '../baseColors';

/** Styles of the list card, and of the checkbox that stands in its place where several are chosen. */
export const baseCardStyles = StyleSheet.create({
  dimensions: {width: '100%', maxHeight: '100%', backgroundColor: kvLightColors.white},
  imageStyle: {
    width: 44,
    height: 44,
    maxWidth: 44,
    maxHeight: 44,
    verticalAlign: 'middle',
    backgroundColor: baseColors.white,
  },
  borderStyle: {borderWidth: 1, borderStyle: 'solid', borderColor: baseColors.gray_100},
  bottomInfo: {borderTopWidth: 1, borderStyle: 'solid', borderTopColor: baseColors.gray_100},
  bottomInfoWithLightBackground: {
    borderTopWidth: 1,
    borderStyle: 'solid',
    borderTopColor: baseColors.gray_200,
  },
  deleteTextWrapper: {backgroundColor: kvLightColors.red, width: '100%', height: '100%'},
  checkboxContainer: {
    width: 18,
    height: 18,
    borderRadius: 5,
    borderWidth: 2,
    borderColor: baseColors.gray_300,
    padding: 3,
    backgroundColor: baseColors.white,
    alignItems: 'center',
    justifyContent: 'center',
  },
  checkboxChecked: {borderColor: baseColors.blue_600, backgroundColor: baseColors.blue_600},
  checkboxUnchecked: {borderColor: baseColors.gray_300, backgroundColor: baseColors.white},
  checkboxDisabled: {opacity: 0.5},
  checkboxTick: {
    width: 6,
    height: 10,
    borderRightWidth: 2,
    borderBottomWidth: 2,
    borderColor: baseColors.white,
    transform: [{rotate: '45deg'}],
    marginTop: -2,
  },
});
