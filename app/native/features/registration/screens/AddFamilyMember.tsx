import {PlainScreen} from '#/components/PlainScreen';

export const AddFamilyMember = () => <PlainScreen title="Add family member" />;
