import {PlainScreen} from '#/components/PlainScreen';

export const InsightsView = () => <PlainScreen title="Insights view" />;
