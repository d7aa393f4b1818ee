import {PlainScreen} from '#/components/PlainScreen';

export const UnavailableAudit = () => <PlainScreen title="Unavailable audit" />;
