import {PlainScreen} from '#/components/PlainScreen';

export const ExternalAuditOrderPlacement = () => <PlainScreen title="External audit order placement" />;
