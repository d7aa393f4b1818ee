import {header} from '#/components/header';
import {screen} from '#/components/screen';
import type {StackNavigator} from '#/state/routes';

const OfferingList = screen(() => import('./screens/OfferingList').then(m => m.OfferingList));
const InvestPath = screen(() => import('./screens/InvestPath').then(m => m.InvestPath));
const InvestMfWizard = screen(() => import('./screens/InvestMfWizard').then(m => m.InvestMfWizard));
// A step of the wizard that is opened by its own name has no investment to show.
const LoneStep = screen(() => import('#/components/LeadHome').then(m => m.LeadHome));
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
