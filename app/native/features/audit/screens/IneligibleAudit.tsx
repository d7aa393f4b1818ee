import {PlainScreen} from '#/components/PlainScreen';

export const IneligibleAudit = () => <PlainScreen title="Ineligible audit" />;
