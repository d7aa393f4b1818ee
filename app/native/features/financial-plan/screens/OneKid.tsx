import {PlainScreen} from '#/components/PlainScreen';

export const OneKid = () => <PlainScreen title="One kid" />;
