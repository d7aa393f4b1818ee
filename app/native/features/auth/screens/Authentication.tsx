import {PlainScreen} from '#/components/PlainScreen';

export const Authentication = () => <PlainScreen title="Authentication" />;
