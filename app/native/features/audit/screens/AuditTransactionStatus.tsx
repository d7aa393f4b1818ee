import {PlainScreen} from '#/components/PlainScreen';

export const AuditTransactionStatus = () => <PlainScreen title="Audit transaction status" />;
