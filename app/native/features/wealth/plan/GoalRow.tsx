import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';

export const goalStyles = StyleSheet.create({
  card: {borderRadius: 14, overflow: 'hidden', backgroundColor: baseColors.white},
  head: {flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16},
});

export const GoalLine = ({name, children}: {name: string; children: ReactNode}) => (
  <>
    <View style={atomicStyles.flexOne}>
      <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
        {name}
      </KvSize15Weight440>
    </View>
    <View style={atomicStyles.flexShrinkOne}>
      <KvSize15Weight520 isParagraph textAlign="right">
        {children}
      </KvSize15Weight520>
    </View>
  </>
);

/** A line with one detail of a goal, and a divider below it. */
export const GoalRow = (line: {name: string; children: ReactNode}) => (
  <>
    <View style={goalStyles.head}>
      <GoalLine {...line} />
    </View>
    <KvDividerHorizontal />
  </>
);
