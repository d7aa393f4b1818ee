import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {View} from 'react-native';
import {withLoader} from '#/components/overlay/useLoader';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';
import {canClose} from '#/features/offerings/gates';
import {type OfferingDetails, UserOfferingPlanStatus} from '#/features/portfolio/wealth/plans';
import {useOnePress} from '#/state/useGuard';
import {closePlan} from './planWrites';
import type {PlanWealth} from './usePlanWealth';

/** Parameters for going home, including the plan's details for analytics. */
export const homeAfter = (plan: OfferingDetails | null, more?: object) => ({
  screen: 'home_tab' as const,
  params: {
    offeringCode: plan?.code,
    offeringTemplateCode: plan?.template_code,
    offeringName: plan?.template?.name,
    ...more,
  },
});

/** The button for closing an empty plan, with its sheet. */
export function ClosePlan({wealth: {plan, value, transactions, isGoalTemplate}}: {wealth: PlanWealth}) {
  const navigation = useNavigation();
  const [isOpen, setOpen] = useState(false);
  const kind = isGoalTemplate ? 'Goal' : 'Plan';
  const [confirm] = useOnePress(async isCurrent => {
    setOpen(false);
    if (!(await withLoader(closePlan(plan?.plan_id ?? ''))) || !isCurrent()) return;
    const closed = {toastMessage: `${kind} Closed`, goal_plan: isGoalTemplate || null, isCloseFlow: true};
    navigation.navigate('home', homeAfter(plan, closed));
  });

  const {isPlanId, isCurrentValueZero} = canClose(value, transactions, plan?.plan_id);
  // Without its transactions nobody knows whether the plan has a SIP.
  if (!plan || !transactions || !isPlanId || plan.status === UserOfferingPlanStatus.CLOSED) return null;
  const named = `${kind.toLowerCase()} ${plan.title}`;
  const title = isCurrentValueZero ? `Close ${plan.title}` : `Close ${kind} Unavailable`;
  const text = isCurrentValueZero
    ? `This will close the ${named} and delete all insights.`
    : `The ${named} has investments tagged to it. Please move these investments to another plan and try again.`;
  return (
    <View>
      <KvButton variant="secondaryDanger" testID="button-close-goal-or-plan" onPress={() => setOpen(true)}>
        {`Close ${kind}`}
      </KvButton>
      <KvBottomSheet
        open={isOpen}
        onDismiss={() => setOpen(false)}
        testID="close-goal-or-plan-bottomSheet"
        label={title}
      >
        <View style={atomicStyles.px12}>
          <SheetTitle title={title}>{text}</SheetTitle>
        </View>
        {isCurrentValueZero && (
          <View style={atomicStyles.px16}>
            <KvButton variant="danger" testID="close-goal-or-plan" onPress={() => confirm()}>
              {isGoalTemplate ? 'Confirm Goal Closure' : 'Confirm Closure'}
            </KvButton>
          </View>
        )}
      </KvBottomSheet>
    </View>
  );
}
