import type {ComponentType, ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import type {IconProps} from '#/components/icons/Drawing';
import {VoiceRecommended} from '#/components/icons/VoiceRecommended';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {
  KvSize14Weight520,
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';

type Props = {
  icon?: ComponentType<IconProps>;
  title: string;
  /** Why the plan is recommended. */
  pill?: string | null;
  /** The text under the title. */
  children?: ReactNode;
};

/** A plan, or a way to invest, in a list to choose from. */
export const PlanLabel = ({icon: Icon, title, pill, children}: Props) => (
  <View style={styles.lines}>
    <View style={styles.heading}>
      <View style={styles.name}>
        {Icon && <Icon width={16} height={16} />}
        <KvSize16Weight520 isParagraph>{title}</KvSize16Weight520>
      </View>
      {!!pill && (
        <View style={styles.pill}>
          <VoiceRecommended width={12} height={12} fill={baseColors.white} />
          <KvSize14Weight520 color={TypographyColors.solid_high_contrast}>{pill}</KvSize14Weight520>
        </View>
      )}
    </View>
    {!!children && (
      <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
        {children}
      </KvSize15Weight440>
    )}
  </View>
);

const styles = StyleSheet.create({
  lines: {gap: 4},
  heading: {flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', columnGap: 8, rowGap: 4},
  name: {flexDirection: 'row', alignItems: 'center', gap: 8, maxWidth: '100%'},
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    maxWidth: '100%',
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: baseColors.orange_600,
  },
});
