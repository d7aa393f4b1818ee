import {PlainScreen} from '#/components/PlainScreen';

export const AddNominee = () => <PlainScreen title="Add nominee" />;
