import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvSize16Weight460, TypographyColors} from '#/components/primary/vantile/typography';

/** A text, the content itself, or a function that gives it. */
type CardContent = ReactNode | (() => ReactNode);

export type CardOption = {
  key: string;
  label: CardContent;
  subLabel?: CardContent;
  disabled?: boolean;
  testID?: string;
};

type Props = {option: CardOption; isSmallIcon: boolean; onPress: () => void};

export function NavigationCard({option, isSmallIcon, onPress}: Props) {
  const {key, label, subLabel, disabled = false, testID = key} = option;
  const size = isSmallIcon ? 16 : 20;
  return (
    <KvPressable
      role="button"
      testID={`navigation-grp-btn navigation-card-${testID}`}
      disabled={disabled}
      onPress={onPress}
    >
      <View style={[styles.card, isSmallIcon && atomicStyles.pa12, disabled && styles.disabled]}>
        <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.gap12]}>
          <View style={atomicStyles.flexOne}>{contentOf(label)}</View>
          <ChevronRight width={size} height={size} fill={baseColors.gray_500} />
        </View>
        {subLabel !== undefined && <View style={atomicStyles.mt8}>{contentOf(subLabel)}</View>}
      </View>
    </KvPressable>
  );
}

function contentOf(content: CardContent) {
  if (typeof content === 'function') return content();
  if (typeof content !== 'string') return content;
  return <KvSize16Weight460 color={TypographyColors.high_contrast}>{content}</KvSize16Weight460>;
}

const styles = StyleSheet.create({
  card: {padding: 16, borderRadius: 14, backgroundColor: baseColors.white},
  disabled: {opacity: 0.6},
});
