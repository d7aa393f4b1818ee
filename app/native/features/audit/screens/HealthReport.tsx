import {PlainScreen} from '#/components/PlainScreen';

export const HealthReport = () => <PlainScreen title="Health report" />;
