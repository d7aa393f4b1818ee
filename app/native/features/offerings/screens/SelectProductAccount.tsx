import {PlainScreen} from '#/components/PlainScreen';

export const SelectProductAccount = () => <PlainScreen title="Select product account" />;
