import {PlainScreen} from '#/components/PlainScreen';

export const GenerateCAS = () => <PlainScreen title="Generate CAS" />;
