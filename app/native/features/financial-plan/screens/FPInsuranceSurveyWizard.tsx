import {PlainScreen} from '#/components/PlainScreen';

export const FPInsuranceSurveyWizard = () => <PlainScreen title="FP insurance survey wizard" />;
