import {PlainScreen} from '#/components/PlainScreen';

export const FixedDeposit = () => <PlainScreen title="Fixed deposit" />;
