import {PlainScreen} from '#/components/PlainScreen';

export const AboutKovantra = () => <PlainScreen title="About Kovantra" />;
