import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {
  KvSize15Weight440,
  KvSize34Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {amountToString} from '#/domain/amounts';

/** The white block at the top of a wealth screen. It extends to both edges. */
export const TopBlock = ({children}: {children: ReactNode}) => <View style={styles.block}>{children}</View>;

export const TopText = ({children}: {children: string}) => (
  <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
    {children}
  </KvSize15Weight440>
);

export const TopValue = ({value}: {value: number}) => (
  <View testID="current-value" style={styles.value}>
    <KvSize34Weight600>{amountToString(value, {withSymbol: true, withSpace: true})}</KvSize34Weight600>
    <KvSize15Weight440 color={TypographyColors.weak}>Current Value</KvSize15Weight440>
  </View>
);

const styles = StyleSheet.create({
  block: {
    gap: 20,
    marginHorizontal: -12,
    paddingHorizontal: 20,
    paddingBottom: 20,
    backgroundColor: baseColors.white,
  },
  value: {gap: 10, paddingVertical: 8},
});
