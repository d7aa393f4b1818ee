import {PlainScreen} from '#/components/PlainScreen';

export const SignatureCapturePage = () => <PlainScreen title="Signature capture page" />;
