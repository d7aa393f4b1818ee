import {PlainScreen} from '#/components/PlainScreen';

export const UploadCAS = () => <PlainScreen title="Upload CAS" />;
