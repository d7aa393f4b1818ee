import {PlainScreen} from '#/components/PlainScreen';

export const Transactions = () => <PlainScreen title="Transactions" />;
