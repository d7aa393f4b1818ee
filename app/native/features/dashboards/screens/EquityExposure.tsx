import {PlainScreen} from '#/components/PlainScreen';

export const EquityExposure = () => <PlainScreen title="Equity exposure" />;
