import {PlainScreen} from '#/components/PlainScreen';

export const AddLiability = () => <PlainScreen title="Add liability" />;
