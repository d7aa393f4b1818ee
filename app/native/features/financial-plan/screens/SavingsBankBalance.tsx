import {PlainScreen} from '#/components/PlainScreen';

export const SavingsBankBalance = () => <PlainScreen title="Savings bank balance" />;
