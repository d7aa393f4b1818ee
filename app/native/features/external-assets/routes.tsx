import {header} from '#/components/header';
import {screen} from '#/components/screen';
import {profiled} from '#/platform/vendors/crashReports';
import type {StackNavigator} from '#/state/routes';

const ExternalInvestment = screen(() =>
  import('./screens/ExternalInvestment').then(m => profiled(m.ExternalInvestment)),
);
const MfCentral = screen(() => import('./screens/MfCentral').then(m => m.MfCentral));
const GenerateCAS = screen(() => import('./screens/GenerateCAS').then(m => profiled(m.GenerateCAS)));
const UploadCAS = screen(() => import('./screens/UploadCAS').then(m => profiled(m.UploadCAS)));
const UploadNSDLDetails = screen(() =>
  import('./screens/UploadNSDLDetails').then(m => profiled(m.UploadNSDLDetails)),
);
const LoginWebView = screen(() => import('./screens/LoginWebView').then(m => m.LoginWebView));
const SetUpProfile = screen(() => import('./screens/SetUpProfile').then(m => profiled(m.SetUpProfile)));
const MoveInvestments = screen(() => import('./screens/MoveInvestments').then(m => m.MoveInvestments));

export const ImportRoutes = (Stack: StackNavigator) => (
  <>
    <Stack.Screen name="select_investment" component={ExternalInvestment} options={header({left: 'close'})} />
    <Stack.Screen name="add_mf" component={MfCentral} options={header()} />
    <Stack.Screen name="generate_cas" component={GenerateCAS} options={header()} />
    <Stack.Screen name="upload_cas" component={UploadCAS} options={header()} />
    <Stack.Screen name="add_stocks" component={ExternalInvestment} options={header()} />
    <Stack.Screen name="upload_nsdl" component={UploadNSDLDetails} options={header()} />
    <Stack.Screen name="zerodha_login_view" component={LoginWebView} options={header()} />
    <Stack.Screen name="setup_profile" component={SetUpProfile} options={header({left: 'close'})} />
  </>
);

export const MoveInvestmentsRoute = (Stack: StackNavigator) => (
  <Stack.Screen name="move_investments" component={MoveInvestments} options={header({right: 'help'})} />
);
