import {PlainScreen} from '#/components/PlainScreen';

export const SelectGovtScheme = () => <PlainScreen title="Select govt scheme" />;
