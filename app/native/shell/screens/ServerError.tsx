import {PlainScreen} from '#/components/PlainScreen';

export const ServerError = () => <PlainScreen title="Server error" />;
