import {StyleSheet} from 'react-native';
import {baseColors} from './baseColors';

/** Styles of the collapsible rows, and of the screens for withdrawing and for fund research. */
export const withdrawStyles = StyleSheet.create({
  cardContainer: {backgroundColor: baseColors.white, borderRadius: 12, marginBottom: 12},
  leftHandCollapsibleSection: {flex: 1, paddingRight: 24},
  rightHandCollapsibleSection: {flexGrow: 0, flexShrink: 0},
  fundLogo: {width: 140, height: 140, flex: 1, resizeMode: 'contain'},
  fundAmountUnderline: {borderBottomWidth: 1, borderStyle: 'solid', borderBottomColor: baseColors.blue_600},
  headerDivider: {borderTopWidth: 1, borderTopColor: baseColors.gray_200},
  bannerContainer: {flexGrow: 0, flexShrink: 0, flexBasis: '90%'},
  bannerBorder: {borderRadius: 12},
  backgroundGray: {backgroundColor: baseColors.gray_50},
  bannerChevronLeftWrapper: {flexBasis: '5%'},
  headingContainer: {backgroundColor: baseColors.white},
  fundFactsheetCardContainer: {backgroundColor: baseColors.white, borderRadius: 12},
  bannerStyles: {
    backgroundColor: baseColors.gray_50,
    borderRadius: 13,
    paddingHorizontal: 16,
    paddingVertical: 14,
    marginBottom: 24,
  },
  fundFactsheetLogo: {width: 36, height: 36, resizeMode: 'contain', overflow: 'hidden'},
  fundFactsheetCardName: {flexGrow: 0, flexShrink: 0, flexBasis: '70%'},
  fundFactsheetImageContainer: {
    borderRadius: 5,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'solid',
    borderColor: baseColors.gray_100,
    width: 56,
    height: 56,
  },
  zeroStateImage: {height: 162, width: 211},
});
