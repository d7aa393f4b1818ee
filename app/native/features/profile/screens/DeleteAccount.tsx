import {PlainScreen} from '#/components/PlainScreen';

export const DeleteAccount = () => <PlainScreen title="Delete account" />;
