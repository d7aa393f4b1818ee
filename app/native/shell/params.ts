import type {Params, RouteName} from '#/state/routes';
import type {Expiry} from './api';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      root: {screen?: RouteName; params?: object} | undefined;
      app_expiry_update:
        | Pick<Expiry, 'is_force_expired' | 'update_description' | 'bundle_url' | 'bundle_version'>
        | undefined;
      app_intro: undefined;
      impersonate: Params<'access_token' | 'refresh_token' | 'advisory_enabled'>;
      home_loader: undefined;
      redirect: Params<'screen'>;
      home: {screen?: RouteName; params?: object} | undefined;
      server_error: {path?: string; err?: string; response?: string; isProdEnv?: boolean} | undefined;
      deeplink_container: Params<'deeplink'>;
      landing_page: Params<
        | 'uri'
        | 'fromDeeplink'
        | 'userInfo'
        | 'ctaLabel'
        | 'ctaDeepLink'
        | 'clickContext'
        | 'openInApp'
        | 'onCloseGoHome'
        | 'onCloseGoRiaAgreement'
        | 'onCloseGoRiaAgreementStatus'
        | 'member_id'
      >;
      video_landing_page: Params<'uri' | 'index' | 'videos' | 'fromDeeplink' | 'userInfo' | 'openInApp'>;
      web_page: Params<'path' | 'params' | 'redirectData'>;
      network_logger: undefined;
    }
  }
}
