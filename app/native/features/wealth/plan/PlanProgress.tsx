import {ClockIcon} from '#/components/icons/ClockIcon';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {CircularProgressBar} from '#/components/primary/vantile/charts/CircularProgressBar';
import {amountToString} from '#/domain/amounts';
import {OfferingDescription} from '#/features/offerings/descriptions';
import {endYear, isOnTrack, trackLabel} from './goal';
import type {PlanWealth} from './usePlanWealth';

const short = (amount: number) => amountToString(amount, {withSymbol: true, withSpace: true});

/** How much of its target a plan has reached. */
export function PlanProgress({wealth}: {wealth: PlanWealth}) {
  const {plan, value, target, status, isGoalOffering, isGoalTemplate, isLoading} = wealth;
  const share = target && value < target ? (value / target) * 100 : 100;
  const goalColor = status && isOnTrack(status) ? baseColors.green_600 : baseColors.red_600;
  const planColor = OfferingDescription[plan?.template_code ?? '']?.color ?? baseColors.green_600;
  const year = isGoalTemplate && status && endYear(status);
  const targetText = year ? `Goal Amount ${short(target ?? 0)} by ${year}` : `Target ${short(target ?? 0)}`;
  return (
    <CircularProgressBar
      currentValue={isLoading && !target ? 0 : share}
      radius={90}
      strokeWidth={30}
      delay={1000}
      currentValueActiveColor={isGoalOffering ? goalColor : planColor}
      inActiveStrokeColor={baseColors.gray_100}
      progressBarIcon={<ClockIcon />}
      title={short(value)}
      subTitle="Current Value"
      targetText={target ? targetText : undefined}
      statusText={status && trackLabel(status)}
    />
  );
}
