import {ClockIcon} from '#/components/icons/ClockIcon';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {CircularProgressBar} from '#/components/primary/vantile/charts/CircularProgressBar';
import {shortAmount} from '#/domain/amounts';
import {OfferingDescription} from '#/features/offerings/descriptions';
import {endYear, isOnTrack, trackLabel} from './goal';
import type {PlanWealth} from './usePlanWealth';

/** Shows how much of its target a plan has reached. */
export function PlanProgress({wealth}: {wealth: PlanWealth}) {
  const {plan, value, target, status, isGoalOffering, isGoalTemplate} = wealth;
  // Until the goal's status has loaded there is no target, and the ring stays empty.
  const share = target ? Math.min(value / target, 1) * 100 : 0;
  const goalColor = status && isOnTrack(status) ? baseColors.green_600 : baseColors.red_600;
  const planColor = OfferingDescription[plan?.template_code ?? '']?.color ?? baseColors.green_600;
  const year = isGoalTemplate && status && endYear(status);
  const targetText = year
    ? `Goal Amount ${shortAmount(target ?? 0)} by ${year}`
    : `Target ${shortAmount(target ?? 0)}`;
  return (
    <CircularProgressBar
      currentValue={share}
      radius={90}
      strokeWidth={30}
      delay={1000}
      currentValueActiveColor={isGoalOffering ? goalColor : planColor}
      inActiveStrokeColor={baseColors.gray_100}
      progressBarIcon={<ClockIcon />}
      title={shortAmount(value)}
      subTitle="Current Value"
      targetText={target ? targetText : undefined}
      statusText={status && trackLabel(status)}
    />
  );
}
