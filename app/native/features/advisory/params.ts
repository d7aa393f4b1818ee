import type {Params} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      my_subscription: undefined;
      pricing_page: Params<'member_id' | 'direct_intent' | 'plan'>;
      pricing_payment_page: Params<'member_id' | 'isFromDeeplink' | 'plan'>;
      pricing_payment_status: Params<'member_id'>;
      signature_capture: Params<'member_id' | 'isModal' | 'plan'>;
      signature_capture_status: Params<'member_id'>;
      advisory_agreement: Params<'member_id'>;
      advisory_agreement_status: Params<'member_id' | 'direct_intent'>;
      splash_screen: Params<'next_route' | 'isAumPresent' | 'isSipScheduled'>;
      direct_account: Params<'member_id'>;
      explore: Params<'sectionId'>;
    }
  }
}
