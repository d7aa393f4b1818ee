import {PlainScreen} from '#/components/PlainScreen';

export const PricingPaymentPage = () => <PlainScreen title="Pricing payment page" />;
