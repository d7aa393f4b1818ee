import {header} from '#/components/header';
import {screen} from '#/components/screen';
import type {StackNavigator} from '#/state/routes';

const OfferingList = screen(() => import('./screens/OfferingList').then(m => m.OfferingList));
const InvestPath = screen(() => import('./screens/InvestPath').then(m => m.InvestPath));
const InvestMfWizard = screen(() => import('./screens/InvestMfWizard').then(m => m.InvestMfWizard));
// Steps of the wizard under names of their own. Opened that way they have no investment to show, and lead home.
const LoneStep = screen(() => import('#/components/GoHome').then(m => m.GoHome));
const AssetAllocationActivationWizard = screen(() =>
  import('./screens/AssetAllocationActivationWizard').then(m => m.AssetAllocationActivationWizard),
);

export const InvestRoutes = (Stack: StackNavigator) => (
  <>
    <Stack.Screen
      name="offering_list"
      component={OfferingList}
      options={header({left: 'close', right: 'help'})}
    />
    <Stack.Screen name="invest_path" component={InvestPath} options={header()} />
    <Stack.Screen name="invest_mf" component={InvestMfWizard} options={{title: ''}} />
    <Stack.Screen name="complete_investment_details" component={LoneStep} options={header({left: 'close'})} />
    <Stack.Screen name="customise_fund" component={LoneStep} options={header({left: 'close'})} />
    <Stack.Screen
      name="asset_allocation_activation"
      component={AssetAllocationActivationWizard}
      options={{title: ''}}
    />
  </>
);
