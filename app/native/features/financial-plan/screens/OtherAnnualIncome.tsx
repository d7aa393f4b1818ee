import {PlainScreen} from '#/components/PlainScreen';

export const OtherAnnualIncome = () => <PlainScreen title="Other annual income" />;
