import {PlainScreen} from '#/components/PlainScreen';

export const VerifyBankAccount = () => <PlainScreen title="Verify bank account" />;
