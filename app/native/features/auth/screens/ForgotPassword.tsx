import {PlainScreen} from '#/components/PlainScreen';

export const ForgotPassword = () => <PlainScreen title="Forgot password" />;
