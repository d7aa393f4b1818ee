import {PlainScreen} from '#/components/PlainScreen';

export const StockPortfolio = () => <PlainScreen title="Stock portfolio" />;
