import {PlainScreen} from '#/components/PlainScreen';

export const CaptureCancelReason = () => <PlainScreen title="Capture cancel reason" />;
