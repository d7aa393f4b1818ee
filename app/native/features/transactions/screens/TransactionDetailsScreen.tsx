import {PlainScreen} from '#/components/PlainScreen';

export const TransactionDetailsScreen = () => <PlainScreen title="Transaction details" />;
