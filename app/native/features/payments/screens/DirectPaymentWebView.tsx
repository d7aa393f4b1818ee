import {PlainScreen} from '#/components/PlainScreen';

export const DirectPaymentWebView = () => <PlainScreen title="Direct payment web view" />;
