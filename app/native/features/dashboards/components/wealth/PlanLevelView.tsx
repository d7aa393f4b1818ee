import {useNavigation} from '@react-navigation/native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {roundOffToTwo} from '#/domain/utilities';
import {OfferingDescription} from '#/features/offerings/descriptions';
import {isGoal} from '#/features/offerings/plans';
import {usePlanList, useWealth} from '#/features/portfolio/hooks';
import {aggregateWealth} from '#/features/portfolio/wealth/aggregateWealth';
import type {OfferingDetails} from '#/features/portfolio/wealth/plans';
import {SummaryClickCard} from '#/features/wealth/components/SummaryClickCard';
import {type WealthState, WealthStates} from '#/features/wealth/wealthStates';
import {useRead} from '#/state/store';

const NEW_GOALS = 2;

/** The value of each of the investor's plans. */
export function PlanLevelView({wealthState}: {wealthState: WealthState}) {
  const navigation = useNavigation();
  const plans = usePlanList({withExternal: true, withStructuredPlan: true});
  const {current_value: total} = useWealth();
  const values = useRead(() => plans.map(({code}) => aggregateWealth({offering: code}).current_value));
  const newestGoals = plans
    .filter(isGoal)
    .sort((one, other) => begunOn(other) - begunOn(one))
    .slice(0, NEW_GOALS)
    .map(({title}) => title);

  const rows = plans.map((plan, place) => ({plan, value: values[place] ?? 0}));
  rows.sort(
    (one, other) =>
      other.value - one.value ||
      (one.value === 0 && isGoal(one.plan) && isGoal(other.plan)
        ? begunOn(one.plan) - begunOn(other.plan)
        : 0),
  );
  if (!rows.length) return null;

  return (
    <SummaryClickCard
      wealthState={wealthState}
      allocationBarData={rows.map(({plan, value}) => ({
        color: descriptionOf(plan)?.color,
        name: plan.code,
        percentage: total ? roundOffToTwo(value / total) * 100 : 0,
      }))}
      listSummary={rows.map(({plan, value}) => {
        const Icon = descriptionOf(plan)?.icon;
        return {
          key: plan.code,
          item: {
            startIcon: Icon && <Icon width={16} height={16} />,
            text: plan.title,
            value: <SAmount isHumanizedAmount>{value}</SAmount>,
            endIcon: <ChevronRight />,
            shouldShowNewIcon:
              value === 0 &&
              isGoal(plan) &&
              wealthState !== WealthStates.zeroState &&
              newestGoals.includes(plan.title),
          },
          onClick: () =>
            navigation.navigate('wealth_plan_screen', {
              offering: plan.code,
              current_value: String(value),
              isGoalOffering: isGoal(plan),
            }),
        };
      })}
    />
  );
}

const begunOn = ({created_on}: OfferingDetails) => Date.parse(created_on ?? '') || 0;
const descriptionOf = ({template_code = ''}: OfferingDetails) => OfferingDescription[template_code];
