import {Image, StyleSheet, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';
import {RECURRING} from '#/domain/investConstants';
import {useInvestEntry} from '#/features/offerings/hooks/useInvest';
import {getMonthDifference} from '#/features/planner/child/glidePath';
import {type GoalStatus, goalInvestParams} from './goal';
import type {PlanWealth} from './usePlanWealth';

type Props = {
  wealth: PlanWealth;
  status: GoalStatus;
  isReplan: boolean;
  isOpen: boolean;
  onClose: () => void;
};

/** Confirms that a goal was planned, and leads to its first investment. */
export function PlanCreatedSheet({
  wealth: {plan, codes, isBrookling},
  status,
  isReplan,
  isOpen,
  onClose,
}: Props) {
  const invest = useInvestEntry();
  const {title, text} = isBrookling
    ? childTexts(status.meta?.child_plan_v3?.name ?? '', isReplan)
    : {
        title: `${status.offering?.name ?? plan?.title ?? ''} has been updated!`,
        text: 'Resume investing today, to secure your tomorrow.',
      };

  function startInvesting() {
    const {activation_date: start, investment_end_date: end} = status;
    onClose();
    invest(
      goalInvestParams(codes, {
        amount: status.planned_monthly_investment_amount,
        instructionType: RECURRING,
        duration: start && end ? getMonthDifference(start, end) : undefined,
        activate_goal: true,
      }),
    );
  }
  return (
    <KvBottomSheet open={isOpen} onDismiss={onClose} label={title}>
      {!isReplan && (
        <Image source={imageAssets.brooklingPlanCreated} resizeMode="contain" style={styles.picture} />
      )}
      <View style={atomicStyles.px12}>
        <SheetTitle title={title} isCentred={!isReplan}>
          {text}
        </SheetTitle>
      </View>
      {!isReplan && (
        <View style={[atomicStyles.px16, atomicStyles.gap8]}>
          <KvButton testID="goal-creation-get-started" onPress={startInvesting}>
            Start Investing
          </KvButton>
          <KvButton variant="secondary" testID="goal-creation-get-started" onPress={onClose}>
            I’ll do it later
          </KvButton>
        </View>
      )}
    </KvBottomSheet>
  );
}

const childTexts = (child: string, isReplan: boolean) =>
  isReplan
    ? {
        title: `${child}’s Brookling Plan has been updated!`,
        text: 'Resume investing today, to unlock a better tomorrow for your child.',
      }
    : {
        title: `${child}’s Brookling Plan is now live`,
        text: 'Begin your investment journey now and secure a bright future for your child',
      };

const styles = StyleSheet.create({picture: {width: '100%', height: 140, marginBottom: 16}});
