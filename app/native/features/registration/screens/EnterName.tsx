import {PlainScreen} from '#/components/PlainScreen';

export const EnterName = () => <PlainScreen title="Enter name" />;
