import {header} from '#/components/header';
import {FaqButton} from '#/components/primary/vantile/buttons/FaqButton';
import {screen} from '#/components/screen';
import type {StackNavigator} from '#/state/routes';

const SelectProductAccount = screen(() =>
  import('./screens/SelectProductAccount').then(m => m.SelectProductAccount),
);
const PlanIntro = screen(() => import('./screens/PlanIntro').then(m => m.PlanIntro));
const GoalOfferingList = screen(() => import('./screens/GoalOfferingList').then(m => m.GoalOfferingList));
const NonImportantSelectOfferingList = screen(() =>
  import('./screens/NonImportantSelectOfferingList').then(m => m.NonImportantSelectOfferingList),
);

export const OfferingRoutes = (Stack: StackNavigator) => (
  <>
    <Stack.Screen
      name="select_product_account"
      component={SelectProductAccount}
      options={header({left: 'library', right: 'help'})}
    />
    <Stack.Screen
      name="plan_intro"
      component={PlanIntro}
      // Each plan sets its own header: another one must not take over the open screen.
      getId={({params}) => String(params?.templateCode)}
      options={header({headerRight: () => <FaqButton />})}
    />
    <Stack.Screen name="offering_list_goal" component={GoalOfferingList} options={header({right: 'help'})} />
    <Stack.Screen
      name="offering_list_non_important_plans"
      component={NonImportantSelectOfferingList}
      options={header({right: 'help'})}
    />
  </>
);
