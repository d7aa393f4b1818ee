import {PlainScreen} from '#/components/PlainScreen';

export const Calculators = () => <PlainScreen title="Calculators" />;
