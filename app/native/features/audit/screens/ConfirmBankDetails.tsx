import {PlainScreen} from '#/components/PlainScreen';

export const ConfirmBankDetails = () => <PlainScreen title="Confirm bank details" />;
