import {PlainScreen} from '#/components/PlainScreen';

export const SpouseIncome = () => <PlainScreen title="Spouse income" />;
