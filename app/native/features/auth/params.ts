import type {UnbuiltParams} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      enable_biometrics: undefined;
      enable_notifications: undefined;
      authentication: UnbuiltParams<'isSignup' | 'is_logged_in' | 'auto_login'>;
      auth_steps: UnbuiltParams<'screen' | 'isSignup' | 'showUseOtp' | 'toastMessage'>;
      forgot_password: undefined;
    }
  }
}
