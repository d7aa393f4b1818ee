import {PlainScreen} from '#/components/PlainScreen';

export const PersonalInfo = () => <PlainScreen title="Personal info" />;
