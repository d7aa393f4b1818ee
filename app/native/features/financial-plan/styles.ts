import {StyleSheet} from 'react-native';
import {columnSize} from '#/platform/column';

const {width, height} = columnSize();

/** The sizes of the plan's pictures. */
export const financialPlanStyles = StyleSheet.create({
  draftIllustration: {width: width * 0.95, height: height * 0.2},
  storyThumbnail: {height: 175, aspectRatio: 0.9},
  spot: {width: 60, height: 60},
});
