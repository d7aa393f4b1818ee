import {StyleSheet} from 'react-native';
import {baseColors} from '#/components/primary/vantile/baseColors';

export const transactionStyles = StyleSheet.create({
  noTransactionContainer: {
    alignItems: 'center',
    paddingVertical: 14,
    marginBottom: 12,
    borderRadius: 13,
    backgroundColor: baseColors.white,
  },
  transactionStatus: {flexDirection: 'row', alignItems: 'center'},
  calendarImage: {width: 141, height: 94},
  fundSheetBottomInfo: {gap: 5},
});
