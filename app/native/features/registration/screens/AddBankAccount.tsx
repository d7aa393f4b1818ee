import {PlainScreen} from '#/components/PlainScreen';

export const AddBankAccount = () => <PlainScreen title="Add bank account" />;
