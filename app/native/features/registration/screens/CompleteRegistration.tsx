import {PlainScreen} from '#/components/PlainScreen';

export const CompleteRegistration = () => <PlainScreen title="Complete registration" />;
