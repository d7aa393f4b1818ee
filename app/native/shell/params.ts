import type {RouteName} from '#/state/routes';
import type {Expiry} from './api';

/** A page by its address. Links give every value as a text. */
type PageParams = {
  uri?: string;
  fromDeeplink?: boolean;
  /** What the service's own pages learn of the investor. */
  userInfo?: object;
  openInApp?: boolean;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      root: {screen?: RouteName; params?: object} | undefined;
      app_expiry_update:
        | Pick<Expiry, 'is_force_expired' | 'update_description' | 'bundle_url' | 'bundle_version'>
        | undefined;
      app_intro: undefined;
      impersonate: {access_token?: string; refresh_token?: string; advisory_enabled?: string} | undefined;
      home_loader: undefined;
      redirect: {screen?: string; [param: string]: unknown} | undefined;
      home: {screen?: RouteName; params?: object} | undefined;
      server_error:
        | {
            path?: string;
            err?: string;
            response?: string;
            isProdEnv?: boolean;
            /** An order or a payment may have gone through, although its answer was lost. */
            isUnconfirmed?: boolean;
          }
        | undefined;
      deeplink_container: {deeplink?: string} | undefined;
      landing_page:
        | (PageParams & {
            ctaLabel?: string;
            ctaDeepLink?: string;
            clickContext?: string;
            onCloseGoHome?: boolean;
            onCloseGoRiaAgreement?: boolean;
            onCloseGoRiaAgreementStatus?: boolean;
            member_id?: string;
          })
        | undefined;
      video_landing_page:
        | (PageParams & {index?: number; videos?: {link: string; rank: number}[]})
        | undefined;
      web_page:
        | {path?: string; params?: Record<string, unknown>; redirectData?: {params?: object}}
        | undefined;
      network_logger: undefined;
    }
  }
}
