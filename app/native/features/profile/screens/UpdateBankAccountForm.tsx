import {PlainScreen} from '#/components/PlainScreen';

export const UpdateBankAccountForm = () => <PlainScreen title="Update bank account form" />;
