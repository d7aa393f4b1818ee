import {PlainScreen} from '#/components/PlainScreen';

export const InvestPath = () => <PlainScreen title="Invest path" />;
