import {PlainScreen} from '#/components/PlainScreen';

export const PaymentStatusPage = () => <PlainScreen title="Payment status page" />;
