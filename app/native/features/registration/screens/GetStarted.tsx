import {PlainScreen} from '#/components/PlainScreen';

export const GetStarted = () => <PlainScreen title="Get started" />;
