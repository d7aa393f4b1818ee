import {PlainScreen} from '#/components/PlainScreen';

export const MonthlySIP = () => <PlainScreen title="Monthly SIP" />;
