import {View} from 'react-native';
import {PitchToAddGoal} from '#/components/icons/PitchToAddGoal';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {
  KvSize14Weight520,
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {roundDownToClosestThousand, shortAmount} from '#/domain/amounts';
import {financialPlanActions} from '#/features/planner/financialVideoPlansSlice';
import {getStoredAnswers} from '#/features/planner/plan/answers';
import {constructGoals} from '#/features/planner/plan/requestGoals';
import {dispatch, useAppSelector} from '#/state/store';
import {financialPlanEvents} from '../events';

type Props = {
  /** What the monthly savings would have grown to at retirement. */
  sip: number;
  /** What is left over every month. */
  totalWealtCreated: number;
  yearToRetirement?: number;
  handleClick: () => void;
};

/** For a plan that needs no further SIP: suggests the first goal that the plan doesn't have yet. */
export function AddCustomGoalNudge({sip, totalWealtCreated, yearToRetirement, handleClick}: Props) {
  const titles = useAppSelector(state =>
    constructGoals(state, getStoredAnswers(state) ?? {}, {})
      .map(({title}) => title.toLowerCase())
      .join('\n'),
  );
  const monthly = shortAmount(roundDownToClosestThousand(totalWealtCreated));
  const card = [
    {
      key: 'emergency',
      title: 'Plan for Emergencies',
      description: 'Be prepared for the unexpected. Let’s figure out how much you need for a rainy day.',
    },
    {
      key: 'vacation',
      title: 'Plan Your Dream Getaway',
      description: 'Ready for a break? Let’s find out how much you need for a stress-free vacation.',
    },
    {
      key: 'wealth-accelerate',
      title: 'Build Your Wealth',
      description: `Start a new sip of ${monthly} today to build an additional wealth of ${shortAmount(sip)} by ${yearToRetirement ?? 'retirement'}.`,
      cta: 'Continue',
    },
  ].find(({key}) => !titles.includes(key));

  function addGoal() {
    dispatch(financialPlanActions.setAddCustomGoalOption(true));
    dispatch(financialPlanActions.setCustomGoalOption(card?.key ?? ''));
    financialPlanEvents.onClick.financialPlanAddFPGoalClick({cta_location: 'FP Action Card'});
  }

  return (
    <View style={[a.bgWhite, a.cardRadius, a.overflowHidden]}>
      <View style={[a.flexRowVerticalCenter, a.gap12, a.pa16]}>
        <View style={[a.flexOne, a.gap8]}>
          <KvSize14Weight520 color={TypographyColors.orange}>What’s next?</KvSize14Weight520>
          <KvSize16Weight520 isParagraph>{card?.title}</KvSize16Weight520>
          <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
            {card?.description}
          </KvSize15Weight440>
        </View>
        <PitchToAddGoal width={101} height={101} />
      </View>
      <KvDividerHorizontal />
      <KvButton
        variant="tertiary"
        testID="pitch-add-custom-goal"
        onPress={card?.cta ? () => handleClick() : addGoal}
      >
        {card?.cta ?? 'Add Goal'}
      </KvButton>
    </View>
  );
}
