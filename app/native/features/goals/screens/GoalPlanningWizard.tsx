import {useLoader} from '#/components/overlay/useLoader';
import {useStepBack} from '#/components/useStepBack';
import {DEEPLINK} from '#/domain/accountConstants';
import {STEP_PLANNING, STEP_SUMMARY} from '#/features/planner/goalConstants';
import {goalActions} from '#/features/planner/goalSlice';
import {useStackNavigation} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch} from '#/state/store';
import {ForPlanning, type Subject} from '../components/ForPlanning';
import type {GoalWizardParams} from '../params';
import {planScreen} from '../planning';
import {Planning} from '../wizard/Planning';
import {Summary} from '../wizard/Summary';
import {useGoalWizard} from '../wizard/useGoalWizard';

/** Turns a goal into a plan in two steps, or changes an existing plan. */
export const GoalPlanningWizard = ({route: {params = {}}}: ScreenProps<'goal_planner'>) => (
  <ForPlanning params={params}>{subject => <Steps params={params} subject={subject} />}</ForPlanning>
);

function Steps({params, subject}: {params: GoalWizardParams; subject: Subject}) {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const {template, replanned} = subject;
  const {step, rate, calculateTheRecommendedSipAmount, savePlan, isBusy} = useGoalWizard(params, subject);
  useLoader(isBusy);

  function leave() {
    if (replanned) return navigation.popTo('wealth_plan_screen', planScreen(replanned.code));
    const {investorId, source} = params;
    navigation.popTo('plan_intro', {
      templateCode: template.code,
      investorId,
      source: source === DEEPLINK ? source : '',
    });
  }
  useStepBack({
    onBack: step === STEP_SUMMARY ? () => dispatch(goalActions.setCurrentStep(STEP_PLANNING)) : leave,
    onDeviceBack: replanned ? leave : 'leave',
    canSwipe: !replanned,
  });

  const shared = {templateCode: template.code, isReplan: !!replanned, isBusy};
  if (step === STEP_PLANNING) return <Planning {...shared} onContinue={calculateTheRecommendedSipAmount} />;
  return step === STEP_SUMMARY ? <Summary {...shared} rate={rate} onConfirm={savePlan} /> : null;
}
