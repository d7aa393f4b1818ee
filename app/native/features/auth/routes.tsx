import {header} from '#/components/header';
import {screen} from '#/components/screen';
import type {StackNavigator} from '#/state/routes';

const AuthSteps = screen(() => import('./screens/AuthSteps').then(m => m.AuthSteps));
const Authentication = screen(async () => {
  const {Authentication} = await import('./screens/Authentication');
  // Loads the next screen while the user types.
  AuthSteps.warm();
  return Authentication;
});
const ForgotPassword = screen(() => import('./screens/ForgotPassword').then(m => m.ForgotPassword));

// Loads the login while the intro is being read. What can't be loaded ahead is loaded when it is opened.
Authentication.warm().catch(() => {});
const EnableBiometrics = screen(() => import('./screens/EnableBiometrics').then(m => m.EnableBiometrics));
const EnableNotifications = screen(() =>
  import('./screens/EnableNotifications').then(m => m.EnableNotifications),
);

export const AuthStack = (Stack: StackNavigator) => (
  <>
    <Stack.Screen
      name="authentication"
      component={Authentication}
      options={({navigation}) =>
        header({
          onLeft: () => navigation.reset({index: 0, routes: [{name: 'app_intro'}]}),
          gestureEnabled: false,
        })
      }
    />
    <Stack.Screen name="auth_steps" component={AuthSteps} options={header()} />
    <Stack.Screen name="forgot_password" component={ForgotPassword} options={header()} />
  </>
);

export const AfterLoginRoutes = (Stack: StackNavigator) => (
  <>
    <Stack.Screen name="enable_biometrics" component={EnableBiometrics} options={header({left: 'none'})} />
    <Stack.Screen
      name="enable_notifications"
      component={EnableNotifications}
      options={header({left: 'none'})}
    />
  </>
);
