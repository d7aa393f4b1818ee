import {PlainScreen} from '#/components/PlainScreen';

export const PaymentWizard = () => <PlainScreen title="Payment wizard" />;
