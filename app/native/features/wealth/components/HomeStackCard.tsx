import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {VoiceRecommended} from '#/components/icons/VoiceRecommended';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvNewTag} from '#/components/primary/vantile/KvNewTag';
import {KvSize16Weight520, TypographyColors} from '#/components/primary/vantile/typography';
import {AccountBadge} from '#/features/portfolio/components/AccountBadge';
import {BlurComponent} from '#/features/portfolio/components/BlurComponent';

export type StackItem = {
  startIcon?: ReactNode;
  text: string;
  /** If given, the kind of this member's account is shown beside the label. */
  memberId?: string;
  value?: ReactNode;
  endIcon?: ReactNode;
  /** Shows a "new" tag instead of the value and the icon. */
  shouldShowNewIcon?: boolean;
};

type Props = {
  item: StackItem;
  onClick: () => void;
  testID?: string;
  showBlurValue?: boolean;
  hasWeakValue?: boolean;
  hasBorderRadius?: boolean;
};

/** A row of a breakdown. Pressing it opens the details. */
export function HomeStackCard({
  item: {startIcon, text, memberId, value, endIcon, shouldShowNewIcon = false},
  onClick,
  testID = '',
  showBlurValue = false,
  hasWeakValue = false,
  hasBorderRadius = false,
}: Props) {
  return (
    <KvPressable
      role="button"
      testID={`${testID}-card`}
      style={[styles.row, hasBorderRadius && atomicStyles.cardRadius]}
      onPress={onClick}
    >
      {startIcon}
      <View style={styles.label}>
        <View style={atomicStyles.flexShrinkOne}>
          <KvSize16Weight520 isParagraph truncate={1}>
            {text}
          </KvSize16Weight520>
        </View>
        <AccountBadge memberId={memberId} />
      </View>
      {showBlurValue && <BlurComponent />}
      {!showBlurValue && shouldShowNewIcon && (
        <KvNewTag
          shouldShow
          text="New"
          variant="primary"
          icon={<VoiceRecommended width={12} height={12} fill={baseColors.white} />}
        />
      )}
      {!showBlurValue && !shouldShowNewIcon && value !== undefined && (
        <KvSize16Weight520
          isParagraph
          textAlign="right"
          color={hasWeakValue ? TypographyColors.low_contrast : TypographyColors.weak}
        >
          {value}
        </KvSize16Weight520>
      )}
      {(showBlurValue || !shouldShowNewIcon) && endIcon}
    </KvPressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 14,
    backgroundColor: baseColors.white,
  },
  label: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6},
});
