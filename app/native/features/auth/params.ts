import type {Params} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      enable_biometrics: undefined;
      enable_notifications: undefined;
      authentication: Params<'isSignup' | 'is_logged_in' | 'auto_login'>;
      auth_steps: Params<'screen' | 'isSignup' | 'showUseOtp' | 'toastMessage'>;
      forgot_password: undefined;
    }
  }
}
