import {PlainScreen} from '#/components/PlainScreen';

export const FinancialSummary = () => <PlainScreen title="Financial summary" />;
