import {PlainScreen} from '#/components/PlainScreen';

export const FixedDepositForm = () => <PlainScreen title="Fixed deposit form" />;
