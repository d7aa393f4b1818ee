import {PlainScreen} from '#/components/PlainScreen';

export const SelectBankAccount = () => <PlainScreen title="Select bank account" />;
