import {PlainScreen} from '#/components/PlainScreen';

export const SipHealthReport = () => <PlainScreen title="Sip health report" />;
