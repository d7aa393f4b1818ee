import {PlainScreen} from '#/components/PlainScreen';

export const AddNameAndDob = () => <PlainScreen title="Add name and dob" />;
