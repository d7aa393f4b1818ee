import {StyleSheet} from 'react-native';
import {baseColors} from '#/components/primary/vantile/baseColors';

/** The 3 x 3 grid of risk profiles, wherever it is drawn. */
export const riskGridStyles = StyleSheet.create({
  container: {width: 270, height: 270},
  gridItem: {width: 60, height: 60},
  width60: {width: 60},
  badgeStyle: {
    borderWidth: 1,
    borderStyle: 'solid',
    borderColor: baseColors.gray_200,
    backgroundColor: baseColors.white,
  },
  badgeText: {fontSize: 11, color: baseColors.gray_600, textAlign: 'center'},
  rotate270: {transform: [{rotate: '270deg'}]},
  topPosition: {top: 80},
  verticalBadges: {width: 24, top: 88},
  width80: {width: '80%'},
  width75: {width: '75%'},
  dimensions: {width: '100%'},
});
