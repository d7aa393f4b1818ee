import {PlainScreen} from '#/components/PlainScreen';

export const PortfolioVsInflationPage = () => <PlainScreen title="Portfolio vs inflation page" />;
