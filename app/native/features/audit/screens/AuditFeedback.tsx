import {PlainScreen} from '#/components/PlainScreen';

export const AuditFeedback = () => <PlainScreen title="Audit feedback" />;
