/** Without `member_id` the step is for the account's holder. */
type Step<More = unknown> = ({member_id?: string} & More) | undefined;

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      my_subscription: undefined;
      pricing_page: Step<{direct_intent?: string; plan?: string | null}>;
      pricing_payment_page: Step<{isFromDeeplink?: boolean; plan?: string}>;
      pricing_payment_status: Step;
      signature_capture: Step<{isModal?: boolean | string; plan?: string}>;
      signature_capture_status: Step;
      advisory_agreement: Step;
      advisory_agreement_status: Step<{direct_intent?: string}>;
      splash_screen: Step<{
        next_route?: string;
        isAumPresent?: boolean | string;
        isSipScheduled?: boolean | string;
      }>;
      direct_account: Step;
      /** The name of a widget to scroll to, such as "tax_advisory". */
      explore: {sectionId?: string} | undefined;
    }
  }
}
