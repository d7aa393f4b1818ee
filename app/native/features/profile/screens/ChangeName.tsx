import {PlainScreen} from '#/components/PlainScreen';

export const ChangeName = () => <PlainScreen title="Change name" />;
