import {PlainScreen} from '#/components/PlainScreen';

export const MfCentral = () => <PlainScreen title="Mf central" />;
