import {PAYMENT_PROVIDER_RAZORPAY} from '#/domain/investConstants';
import type {PaymentDetails} from '#/features/portfolio/paymentRecords';
import {getQueryParamFromUrl} from '#/services/analytics/urls';
import {AppConfig} from '#/services/config';
import type {GatewayAttributes, PaymentGatewayDetails} from './records';

/** Where a gateway sends the investor back to. */
export const PAYMENT_CALLBACK_URL = AppConfig.HOST_NAME + AppConfig.NATIVE_APP_PG_CALLBACK_PATH;

const keyedBy = <Entry>(entries: Entry[] | null | undefined, keyOf: (entry: Entry) => string) =>
  Object.fromEntries((entries ?? []).map(entry => [keyOf(entry), entry]));

export const getPaymentGatewayDetails = (
  details: PaymentDetails & {amount?: number},
): PaymentGatewayDetails => ({
  immediatePaymentOptions: keyedBy(details.immediate_payment_options, ({name}) => name),
  paymentMethodDetails: keyedBy(details.payment_method_details, ({type}) => type),
  investmentAmount: Math.trunc(details.amount ?? 0),
  callbackUrl: PAYMENT_CALLBACK_URL,
  initiate_link: details.initiate_link,
});

/** The link that tells of a payment, turned into the one that starts it. */
export const toInitiationLink = (link: string) => link.replace('details', 'initiate');

export const getPaymentTransactionId = <Fallback>(link: string | null | undefined, fallback: Fallback) =>
  (link && getQueryParamFromUrl('transaction_id', toInitiationLink(link))) || fallback;

/** The service's links are paths. Without the slash, a link could extend the name of the host that it is put behind. */
export const isMiddlewarePath = (link?: string | null): link is string => !!link?.startsWith('/');

export const getPaymentInitiationUrl = (link: string) => AppConfig.LANTERNA_HOST_URL + toInitiationLink(link);

export function getPaymentInitiationURL(details: PaymentGatewayDetails, optionName: string) {
  const link = details.immediatePaymentOptions?.[optionName]?.initiate_link;
  return link ? AppConfig.LANTERNA_HOST_URL + link : undefined;
}

export const isCheckout = (attributes?: GatewayAttributes | null) =>
  attributes?.payment_provider === PAYMENT_PROVIDER_RAZORPAY;

/** The first page of a payment: the one that leads to the bank, or after a checkout the one that confirms it. */
export function getWebviewInitiationURLVer2(
  checkout: GatewayAttributes | null,
  checkoutCallbackUrl: string | null,
) {
  if (AppConfig.MOCK_PAYMENT) return PAYMENT_CALLBACK_URL;
  if (isCheckout(checkout) && checkoutCallbackUrl) return checkoutCallbackUrl;
  return AppConfig.HOST_NAME + AppConfig.INITIATE_NATIVE_PG_PATH_V2;
}
