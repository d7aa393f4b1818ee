import {PlainScreen} from '#/components/PlainScreen';

export const SelectExternalAccount = () => <PlainScreen title="Select external account" />;
