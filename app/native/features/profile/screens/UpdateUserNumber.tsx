import {PlainScreen} from '#/components/PlainScreen';

export const UpdateUserNumber = () => <PlainScreen title="Update user number" />;
