import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {baseColors} from '#/components/primary/vantile/baseColors';

type Props = {testID?: string; header: ReactNode; footer: ReactNode};

export const GoalsCard = ({testID, header, footer}: Props) => (
  <View testID={testID} style={goalStyles.card}>
    <View testID="goals-card-header" style={goalStyles.row}>
      {header}
    </View>
    <View testID="goals-card-footer" style={goalStyles.row}>
      {footer}
    </View>
  </View>
);

const frame = {
  borderWidth: 1,
  borderColor: baseColors.white_100,
  backgroundColor: 'rgba(255, 255, 255, 0.06)',
};

/** Also used by the section's placeholder. */
export const goalStyles = StyleSheet.create({
  card: {...frame, borderRadius: 14, padding: 16, gap: 14},
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12},
  pill: {...frame, borderRadius: 18, height: 36, paddingHorizontal: 16, justifyContent: 'center'},
});
