import {PlainScreen} from '#/components/PlainScreen';

export const EnableBiometrics = () => <PlainScreen title="Enable biometrics" />;
