import {PlainScreen} from '#/components/PlainScreen';

export const PortfolioPerformanceReporting = () => <PlainScreen title="Portfolio performance reporting" />;
