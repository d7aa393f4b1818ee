import {PlainScreen} from '#/components/PlainScreen';

export const ReinvestRecommendation = () => <PlainScreen title="Reinvest recommendation" />;
