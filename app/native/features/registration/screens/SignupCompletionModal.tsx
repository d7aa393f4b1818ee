import {PlainScreen} from '#/components/PlainScreen';

export const SignupCompletionModal = () => <PlainScreen title="Signup completion modal" />;
