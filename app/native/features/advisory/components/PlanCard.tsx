import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {
  KvSize12Weight400,
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {PricingPlanTypes} from '../constants';
import type {PRICING_PLANS} from '../pricingContent';

type Props = {
  plan: (typeof PRICING_PLANS)[number];
  isSelected: boolean;
  isCurrent: boolean;
  onPress: () => void;
};

export function PlanCard({plan, isSelected, isCurrent, onPress}: Props) {
  const isDirect = plan.label === PricingPlanTypes.direct;
  const badge = isDirect ? 'Portfolio size >25L' : isCurrent && 'Current Plan';
  const borderColor = isSelected ? baseColors.blue_600 : baseColors.gray_200;
  return (
    <KvPressable
      role="radio"
      aria-checked={isSelected}
      testID={plan.key}
      style={[a.br16, a.pa12, a.gap8, {borderWidth: 2, borderColor}]}
      onPress={onPress}
    >
      <View style={[a.flexRow, a.gap8]}>
        <View style={[a.flexOne, a.flexRowVerticalCenter, a.flexWrap, a.gap6]}>
          <KvSize16Weight520 isParagraph>{plan.label}</KvSize16Weight520>
          {badge && (
            <View style={[a.bgGray200, a.br14, a.px8, a.py5]}>
              <KvSize12Weight400 color={TypographyColors.weak}>{badge}</KvSize12Weight400>
            </View>
          )}
        </View>
        <KvSize16Weight520 isParagraph>{`₹ ${plan.price} / ${plan.subLabel}`}</KvSize16Weight520>
      </View>
      <View style={[a.flexRow, a.gap8]}>
        <View style={[a.flexGrowOne, a.flexShrinkOne]}>
          <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
            {[plan.planDescription, plan.investors].filter(Boolean).join('\n')}
          </KvSize15Weight440>
        </View>
        <KvSize14Weight440 isParagraph textAlign="right" color={TypographyColors.low_contrast}>
          {`${plan.planDuration}\n${plan.alternatePrice}`}
        </KvSize14Weight440>
      </View>
    </KvPressable>
  );
}
