import {PlainScreen} from '#/components/PlainScreen';

export const Vantile = () => <PlainScreen title="Vantile" />;
