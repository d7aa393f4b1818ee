import {PlainScreen} from '#/components/PlainScreen';

export const WealthInvestorScreen = () => <PlainScreen title="Wealth investor" />;
