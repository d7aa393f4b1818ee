import {PlainScreen} from '#/components/PlainScreen';

export const AuthSteps = () => <PlainScreen title="Auth steps" />;
