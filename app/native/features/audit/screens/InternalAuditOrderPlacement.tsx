import {PlainScreen} from '#/components/PlainScreen';

export const InternalAuditOrderPlacement = () => <PlainScreen title="Internal audit order placement" />;
