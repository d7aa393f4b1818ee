import {PlainScreen} from '#/components/PlainScreen';

export const UploadTransferDocuments = () => <PlainScreen title="Upload transfer documents" />;
