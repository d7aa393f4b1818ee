import {PlainScreen} from '#/components/PlainScreen';

export const BasicDetails = () => <PlainScreen title="Basic details" />;
