import {PlainScreen} from '#/components/PlainScreen';

export const RetryTransaction = () => <PlainScreen title="Retry transaction" />;
