import {header} from '#/components/header';
import {screen} from '#/components/screen';
import type {StackNavigator} from '#/state/routes';

const PlanDetails = screen(() => import('./screens/PlanDetails').then(m => m.PlanDetails));
const PreDefinedGoal = screen(() => import('./screens/PreDefinedGoal').then(m => m.PreDefinedGoal));
const GoalPlanSummary = screen(() => import('./screens/GoalPlanSummary').then(m => m.GoalPlanSummary));
const GoalPlanGlidePath = screen(() => import('./screens/GoalPlanGlidePath').then(m => m.GoalPlanGlidePath));

export const PlanRoutes = (Stack: StackNavigator) => (
  <>
    <Stack.Screen
      name="plan_details"
      component={PlanDetails}
      options={header({left: 'close', right: 'help'})}
    />
    <Stack.Screen name="plan_predefined_goals" component={PreDefinedGoal} options={header({right: 'help'})} />
    <Stack.Screen name="goal_plan_summary" component={GoalPlanSummary} options={header({right: 'help'})} />
    <Stack.Screen
      name="goal_plan_glide_path"
      component={GoalPlanGlidePath}
      options={header({right: 'help'})}
    />
  </>
);
