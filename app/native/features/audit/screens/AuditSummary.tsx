import {PlainScreen} from '#/components/PlainScreen';

export const AuditSummary = () => <PlainScreen title="Audit summary" />;
