import {PlainScreen} from '#/components/PlainScreen';

export const TimeToCash = () => <PlainScreen title="Time to cash" />;
