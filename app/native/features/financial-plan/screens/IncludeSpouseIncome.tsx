import {PlainScreen} from '#/components/PlainScreen';

export const IncludeSpouseIncome = () => <PlainScreen title="Include spouse income" />;
