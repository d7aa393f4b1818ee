import {PlainScreen} from '#/components/PlainScreen';

export const AdvisoryTabScreen = () => <PlainScreen title="Advisory tab" />;
