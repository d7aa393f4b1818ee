import {PlainScreen} from '#/components/PlainScreen';

export const FPSurveyRecommendation = () => <PlainScreen title="FP survey recommendation" />;
