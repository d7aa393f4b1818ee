import {PlainScreen} from '#/components/PlainScreen';

export const UploadNSDLDetails = () => <PlainScreen title="Upload NSDL details" />;
