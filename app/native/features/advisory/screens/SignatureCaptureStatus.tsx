import {PlainScreen} from '#/components/PlainScreen';

export const SignatureCaptureStatus = () => <PlainScreen title="Signature capture status" />;
