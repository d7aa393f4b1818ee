import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {
  KvSize12Weight400,
  KvSize14Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {
  CURRENT,
  DIRECT_DESCRIPTION,
  DIRECT_TITLE,
  NEW,
  NEW_USER,
  REGULAR_DESCRIPTION,
  REGULAR_TITLE,
} from '#/features/portfolio/insights/insightConstants';
import {openUrl} from '#/platform/links';
import {useHasPlanChoice, useUserPersona} from '../hooks';
import {WHITE_CARD, WidgetFrame, type WidgetProps} from '../parts/WidgetFrame';

/** Compares direct and regular funds. Only for investors who aren't on the advisory plan and don't invest at present. */
export function ChooseYourPlan(props: WidgetProps) {
  const isNew = useUserPersona() === NEW_USER;
  if (!useHasPlanChoice()) return null;
  return (
    <WidgetFrame
      {...props}
      isAlwaysStyled
      testID="advisory-choose-your-plan-spot"
      title="Choose Regular or Direct funds"
    >
      <View style={[WHITE_CARD, a.pa16, a.gap16]}>
        <PlanRow
          title={DIRECT_TITLE}
          pill={NEW}
          color={baseColors.corn_flower_blue}
          price="299"
          description={DIRECT_DESCRIPTION}
        />
        <KvDividerHorizontal />
        <PlanRow
          title={REGULAR_TITLE}
          pill={CURRENT}
          color={baseColors.gray_500}
          price="0"
          description={REGULAR_DESCRIPTION}
        />
      </View>
      <KvButton
        variant="tertiaryWhite"
        additionalStyles={a.mt12}
        onPress={() => openUrl('kovantra://go/pricing_page').catch(() => {})}
      >
        {isNew ? 'Go Direct' : 'Manage plan'}
      </KvButton>
    </WidgetFrame>
  );
}

type RowProps = Record<'title' | 'pill' | 'color' | 'price' | 'description', string>;

const PlanRow = ({title, pill, color, price, description}: RowProps) => (
  <View style={a.gap8}>
    <View style={[a.flexRowVerticalCenter, a.justifyContentSpaceBetween]}>
      <View style={[a.flexRowVerticalCenter, a.gap8]}>
        <KvSize15Weight520>{title}</KvSize15Weight520>
        <View style={[a.br16, a.px5, a.py3, {backgroundColor: color}]}>
          <KvSize12Weight400 color={TypographyColors.white}>{pill}</KvSize12Weight400>
        </View>
      </View>
      <KvSize15Weight520>{` ₹${price}/m`}</KvSize15Weight520>
    </View>
    <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
      {description}
    </KvSize14Weight440>
  </View>
);
