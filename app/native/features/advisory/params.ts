import type {UnbuiltParams} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      my_subscription: undefined;
      pricing_page: UnbuiltParams<'member_id' | 'direct_intent' | 'plan'>;
      pricing_payment_page: UnbuiltParams<'member_id' | 'isFromDeeplink' | 'plan'>;
      pricing_payment_status: UnbuiltParams<'member_id'>;
      signature_capture: UnbuiltParams<'member_id' | 'isModal' | 'plan'>;
      signature_capture_status: UnbuiltParams<'member_id'>;
      advisory_agreement: UnbuiltParams<'member_id'>;
      advisory_agreement_status: UnbuiltParams<'member_id' | 'direct_intent'>;
      splash_screen: UnbuiltParams<'next_route' | 'isAumPresent' | 'isSipScheduled'>;
      direct_account: UnbuiltParams<'member_id'>;
      explore: UnbuiltParams<'sectionId'>;
    }
  }
}
