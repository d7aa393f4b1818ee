import {PlainScreen} from '#/components/PlainScreen';

export const AddFund = () => <PlainScreen title="Add fund" />;
