import {PlainScreen} from '#/components/PlainScreen';

export const InvestorSelection = () => <PlainScreen title="Investor selection" />;
