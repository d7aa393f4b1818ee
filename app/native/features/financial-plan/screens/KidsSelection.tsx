import {PlainScreen} from '#/components/PlainScreen';

export const KidsSelection = () => <PlainScreen title="Kids selection" />;
