import {header} from '#/components/header';
import {screen} from '#/components/screen';
import type {StackNavigator} from '#/state/routes';

const PlanDetails = screen(() => import('./screens/PlanDetails').then(m => m.PlanDetails));
const PreDefinedGoal = screen(() => import('./screens/PreDefinedGoal').then(m => m.PreDefinedGoal));
const GoalPlanSummary = screen(() => import('./screens/GoalPlanSummary').then(m => m.GoalPlanSummary));
const GoalPlanGlidePath = screen(() => import('./screens/GoalPlanGlidePath').then(m => m.GoalPlanGlidePath));
const GoalPlanningWizard = screen(() =>
  import('./screens/GoalPlanningWizard').then(m => m.GoalPlanningWizard),
);
const WhatIf = screen(() => import('./screens/WhatIf').then(m => m.WhatIf));
const Calculators = screen(() => import('./screens/Calculators').then(m => m.Calculators));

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

export const GoalPlannerRoutes = (Stack: StackNavigator) => (
  <>
    <Stack.Screen name="goal_planner" component={GoalPlanningWizard} options={header()} />
    <Stack.Screen name="what_if" component={WhatIf} options={header({left: 'none'})} />
  </>
);

export const CalculatorsRoute = (Stack: StackNavigator) => (
  <Stack.Screen name="calculators" component={Calculators} options={header()} />
);
