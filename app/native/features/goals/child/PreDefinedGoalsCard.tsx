import {Image, View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {Remark} from '#/components/primary/vantile/layout/Remark';
import {
  KvSize14Weight440,
  KvSize15Weight520,
  KvSize16Weight520,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {fullAmount, unbroken} from '#/domain/amounts';
import type {BandCard} from '#/features/planner/content/childPlan';
import type {ScholarExpense} from '#/features/planner/goalConstants';
import type {RecommendedBandDetails} from '#/features/planner/records';
import {shortAmount} from '../texts';

type Props = {
  card: BandCard;
  figures: Partial<RecommendedBandDetails>;
  isReplan: boolean;
  /** True for the goal of the plan that is being changed. */
  isSelected?: boolean;
  onExplain: (expense: ScholarExpense) => void;
  onChoose: () => void;
};

/** One of the suggested goals: what it will cost, and the SIP that reaches it. */
export function PreDefinedGoalsCard({card, figures, isReplan, isSelected, onExplain, onChoose}: Props) {
  const {achievableWithSip: sip, totalRequiredAmount} = figures;
  const total = shortAmount(totalRequiredAmount, 1);
  const replanLabel = isSelected ? 'Continue with Current' : 'Choose New Plan';
  return (
    <View testID={`band-${card.key}`} style={[a.bgWhite, a.cardContainer, isSelected && a.borderGreen500]}>
      <View style={[a.flexRowVerticalCenter, a.gap12]}>
        <View style={[a.flexOne, a.gap4]}>
          <KvSize16Weight520 isParagraph color={TypographyColors.base}>
            {card.scholarType}
          </KvSize16Weight520>
          <KvSize25Weight600 isParagraph>{total}</KvSize25Weight600>
        </View>
        <Image source={card.icon} resizeMode="contain" style={{width: 64, height: 64}} />
      </View>
      <View style={[a.mt4, a.mb12]}>
        <Remark>Achievable with SIP of {unbroken(fullAmount(sip))}</Remark>
      </View>
      {card.baseCardContent.map(({type, text, description}) => (
        <KvPressable
          key={type}
          role="button"
          onPress={() => onExplain(type)}
          style={[a.flexRowVerticalCenter, a.gap8, a.py12, a.dividerGray100]}
        >
          <View style={a.flexOne}>
            <KvSize15Weight520 isParagraph>{text}</KvSize15Weight520>
            {!!description && (
              <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
                {description}
              </KvSize14Weight440>
            )}
          </View>
          <KvSize15Weight520 color={TypographyColors.base}>{shortAmount(figures[type])}</KvSize15Weight520>
          <ChevronRight />
        </KvPressable>
      ))}
      <KvButton
        testID={`choose-${card.key}`}
        variant={isReplan && !isSelected ? 'tertiaryLight' : 'primary'}
        disabled={!sip}
        onPress={onChoose}
        additionalStyles={a.mt8}
      >
        {isReplan ? replanLabel : `Continue with ${total}`}
      </KvButton>
    </View>
  );
}
