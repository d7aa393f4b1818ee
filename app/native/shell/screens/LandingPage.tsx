import {PlainScreen} from '#/components/PlainScreen';

export const LandingPage = () => <PlainScreen title="Landing page" />;
