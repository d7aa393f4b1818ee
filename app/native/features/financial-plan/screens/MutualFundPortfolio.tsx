import {PlainScreen} from '#/components/PlainScreen';

export const MutualFundPortfolio = () => <PlainScreen title="Mutual fund portfolio" />;
