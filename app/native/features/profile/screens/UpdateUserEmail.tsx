import {PlainScreen} from '#/components/PlainScreen';

export const UpdateUserEmail = () => <PlainScreen title="Update user email" />;
