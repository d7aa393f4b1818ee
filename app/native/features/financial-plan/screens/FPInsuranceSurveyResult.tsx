import {PlainScreen} from '#/components/PlainScreen';

export const FPInsuranceSurveyResult = () => <PlainScreen title="FP insurance survey result" />;
