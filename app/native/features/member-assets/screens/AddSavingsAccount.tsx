import {PlainScreen} from '#/components/PlainScreen';

export const AddSavingsAccount = () => <PlainScreen title="Add savings account" />;
