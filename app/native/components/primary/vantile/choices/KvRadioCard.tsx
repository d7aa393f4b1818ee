import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {useColumnSize} from '#/platform/column';
import {openUrl} from '#/platform/links';
import {GreenTick} from '../../../icons/GreenTick';
import {RedCross} from '../../../icons/RedCross';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';
import {KvButton} from '../buttons/KvButton';
import {KvPressable} from '../buttons/KvPressable';
import {SAmount} from '../SAmount';
import {
  KvSize12Weight400,
  KvSize14Weight440,
  KvSize14Weight460,
  KvSize15Weight460,
  KvSize15Weight520,
  KvSize16Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '../typography';
import {RadioMark} from './RadioMark';

export const RadioCardVariants = {
  /** An icon and the radio mark on a card of fixed size. */
  primary: 'primary',
  /** A narrow card with a band above, an icon and an amount. */
  secondary: 'secondary',
  /** Half as wide as the screen, with a price. */
  tertiary: 'tertiary',
  /** A plan with its monthly price, and what speaks for and against it. */
  quaternary: 'quaternary',
} as const;
export type RadioCardVariants = (typeof RadioCardVariants)[keyof typeof RadioCardVariants];

export type RadioCardOption = {
  key: string;
  /** Rupees on a secondary card. */
  label?: string | number;
  subLabel?: string;
  price?: number;
  benefits?: readonly string[];
  disadvantages?: readonly string[];
  viewAllBenefitsURL?: string;
  icon?: ReactNode;
  isRecommended?: boolean;
  disabled?: boolean;
  /** Takes the key's place in the card's test id. */
  testID?: string;
};

type Props<Option> = {
  item: Option;
  isChecked: boolean;
  onClickHandler: (option: Option) => void;
  variant?: RadioCardVariants;
};

export function KvRadioCard<Option extends RadioCardOption>({
  item,
  isChecked,
  onClickHandler,
  variant = RadioCardVariants.primary,
}: Props<Option>) {
  const {width} = useColumnSize();
  const Content = contents[variant] ?? PrimaryCard;
  const isPlan = variant === RadioCardVariants.quaternary;
  const card = (
    <KvPressable
      role="radio"
      aria-checked={isChecked}
      disabled={item.disabled}
      testID={`radio-grp-btn radio-${item.testID ?? item.key} ${isChecked ? 'radio-grp-btn--active' : ''}`}
      onPress={() => onClickHandler(item)}
      style={isPlan ? styles.planBody : frameOf(variant, isChecked, width)}
    >
      <Content item={item} isChecked={isChecked} />
    </KvPressable>
  );
  if (!isPlan) return card;
  const {viewAllBenefitsURL: url} = item;
  // The link stands outside the press area, which a screen reader takes as one element.
  return (
    <View style={frameOf(variant, isChecked, width)}>
      {card}
      {url ? (
        <View style={[atomicStyles.borderTopGray, atomicStyles.mx16]}>
          <KvButton variant="tertiary" onPress={() => openUrl(url)}>
            View all benefits
          </KvButton>
        </View>
      ) : null}
    </View>
  );
}

function frameOf(variant: RadioCardVariants, isChecked: boolean, width: number): StyleProp<ViewStyle> {
  switch (variant) {
    case RadioCardVariants.secondary:
      return [
        styles.secondary,
        {width: width / 3.5},
        isChecked && {borderColor: baseColors.gradient_color_start},
      ];
    case RadioCardVariants.tertiary:
      return [styles.plan, {width: (width - 36) / 2, padding: 10}, isChecked && styles.chosenPlan];
    case RadioCardVariants.quaternary:
      return [styles.plan, {width: width - 24, maxWidth: '100%'}, isChecked && styles.chosenPlan];
    default:
      return styles.primary;
  }
}

type CardProps = {item: RadioCardOption; isChecked: boolean};

const PrimaryCard = ({item, isChecked}: CardProps) => (
  <>
    <View style={[atomicStyles.flexRow, atomicStyles.justifyContentSpaceBetween]}>
      <View>{item.icon}</View>
      <View style={atomicStyles.justifyContentCenter}>
        <RadioMark look="card" isChecked={isChecked} isDisabled={item.disabled} />
      </View>
    </View>
    <View style={atomicStyles.pt24}>
      <KvSize15Weight520 textTransform="capitalize">{item.label}</KvSize15Weight520>
      <View style={atomicStyles.pt8}>
        <KvSize14Weight440 color={TypographyColors.weak}>{item.subLabel}</KvSize14Weight440>
      </View>
    </View>
  </>
);

const SecondaryCard = ({item, isChecked}: CardProps) => (
  <>
    <View
      style={[
        styles.band,
        item.isRecommended && {
          backgroundColor: isChecked ? baseColors.gradient_color_start : baseColors.oldLace,
        },
      ]}
    >
      <KvSize12Weight400
        keepsSize
        textAlign="center"
        color={isChecked ? TypographyColors.white : TypographyColors.orange}
      >
        {item.isRecommended ? 'Recommended' : ''}
      </KvSize12Weight400>
    </View>
    <View style={atomicStyles.py12}>
      <View style={[atomicStyles.alignItemsCenter, atomicStyles.mb20]}>{item.icon}</View>
      <KvSize16Weight520 textAlign="center">
        {'+ '}
        <SAmount>{item.label}</SAmount>
      </KvSize16Weight520>
      <KvSize14Weight440 isParagraph textAlign="center" color={TypographyColors.low_contrast}>
        {item.subLabel}
      </KvSize14Weight440>
    </View>
  </>
);

const TertiaryCard = ({item, isChecked}: CardProps) => (
  <>
    <MarkedLabel item={item} isChecked={isChecked} />
    <View style={atomicStyles.pt12}>
      <KvSize20Weight600 color={TypographyColors.base}>
        <SAmount>{item.price}</SAmount>
      </KvSize20Weight600>
      <KvSize14Weight460 isParagraph color={TypographyColors.low_contrast}>
        {item.subLabel}
      </KvSize14Weight460>
    </View>
  </>
);

function QuaternaryCard({item, isChecked}: CardProps) {
  const {benefits = [], disadvantages = []} = item;
  return (
    <>
      <View style={[atomicStyles.flexRow, atomicStyles.justifyContentSpaceBetween, atomicStyles.pb16]}>
        <MarkedLabel item={item} isChecked={isChecked} />
        <View style={[atomicStyles.flexRow, atomicStyles.alignItemsCenter]}>
          <KvSize20Weight600 isParagraph>
            <SAmount>{item.price}</SAmount>
          </KvSize20Weight600>
          <KvSize14Weight460 color={TypographyColors.low_contrast}> / monthly</KvSize14Weight460>
        </View>
      </View>
      <View style={[atomicStyles.borderTopGray, atomicStyles.pb16, atomicStyles.pl24, atomicStyles.pr8]}>
        {benefits.map(benefit => (
          <Point key={benefit} icon={<GreenTick />}>
            {benefit}
          </Point>
        ))}
        {disadvantages.map(disadvantage => (
          <Point key={disadvantage} icon={<RedCross />}>
            {disadvantage}
          </Point>
        ))}
      </View>
    </>
  );
}

const contents = {
  primary: PrimaryCard,
  secondary: SecondaryCard,
  tertiary: TertiaryCard,
  quaternary: QuaternaryCard,
};

const MarkedLabel = ({item, isChecked}: CardProps) => (
  <View style={[atomicStyles.flexRow, atomicStyles.alignItemsCenter, atomicStyles.flexShrinkOne]}>
    <View style={atomicStyles.mr8}>
      <RadioMark look="card" isChecked={isChecked} isDisabled={item.disabled} />
    </View>
    <View style={atomicStyles.flexShrinkOne}>
      <KvSize16Weight520 isParagraph>{item.label}</KvSize16Weight520>
    </View>
  </View>
);

const Point = ({icon, children}: {icon: ReactNode; children: string}) => (
  <View style={[atomicStyles.flexRow, atomicStyles.alignItemsCenter, atomicStyles.mt14]}>
    <View style={atomicStyles.mr6}>{icon}</View>
    <View style={atomicStyles.flexShrinkOne}>
      <KvSize15Weight460 isParagraph color={TypographyColors.low_contrast}>
        {children}
      </KvSize15Weight460>
    </View>
  </View>
);

const styles = StyleSheet.create({
  primary: {
    width: 177,
    minHeight: 121,
    // As high as its neighbours, whose labels may need a second line.
    flexGrow: 1,
    padding: 14,
    paddingBottom: 12,
    marginRight: 12,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: baseColors.gray_200,
    backgroundColor: baseColors.white,
  },
  secondary: {
    minHeight: 147,
    marginVertical: 16,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: baseColors.gray_200,
  },
  plan: {
    borderRadius: 12,
    borderWidth: 2,
    borderColor: baseColors.gray_300,
    backgroundColor: baseColors.white,
  },
  chosenPlan: {borderColor: baseColors.blue_600},
  planBody: {padding: 16, paddingBottom: 0},
  band: {minHeight: 20, padding: 4, borderTopLeftRadius: 12, borderTopRightRadius: 12},
});
