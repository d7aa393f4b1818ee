import type {LOGIN_MULTI_USER_SELECTION, LOGIN_OTP, LOGIN_PASSWORD} from '#/services/loginSession';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      enable_biometrics: undefined;
      enable_notifications: undefined;
      authentication: {isSignup?: boolean; is_logged_in?: boolean; auto_login?: boolean} | undefined;
      auth_steps:
        | {
            screen?: typeof LOGIN_OTP | typeof LOGIN_PASSWORD | typeof LOGIN_MULTI_USER_SELECTION;
            isSignup?: boolean;
            showUseOtp?: boolean;
            toastMessage?: string;
          }
        | undefined;
      forgot_password: undefined;
    }
  }
}
