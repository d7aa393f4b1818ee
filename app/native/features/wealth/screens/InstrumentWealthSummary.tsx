import {PlainScreen} from '#/components/PlainScreen';

export const InstrumentWealthSummary = () => <PlainScreen title="Instrument wealth summary" />;
