import {PlainScreen} from '#/components/PlainScreen';

export const SplashScreen = () => <PlainScreen title="Splash" />;
