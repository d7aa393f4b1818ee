import {PlainScreen} from '#/components/PlainScreen';

export const LoginWebView = () => <PlainScreen title="Login web view" />;
