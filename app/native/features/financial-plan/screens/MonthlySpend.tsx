import {PlainScreen} from '#/components/PlainScreen';

export const MonthlySpend = () => <PlainScreen title="Monthly spend" />;
