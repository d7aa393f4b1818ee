import {PlainScreen} from '#/components/PlainScreen';

export const IncomeAfterTaxes = () => <PlainScreen title="Income after taxes" />;
