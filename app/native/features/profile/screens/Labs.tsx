import {PlainScreen} from '#/components/PlainScreen';

export const Labs = () => <PlainScreen title="Labs" />;
