import {PlainScreen} from '#/components/PlainScreen';

export const SetUpProfile = () => <PlainScreen title="Set up profile" />;
