import {PlainScreen} from '#/components/PlainScreen';

export const PricingPage = () => <PlainScreen title="Pricing page" />;
