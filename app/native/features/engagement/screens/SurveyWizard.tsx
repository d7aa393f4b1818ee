import {PlainScreen} from '#/components/PlainScreen';

export const SurveyWizard = () => <PlainScreen title="Survey wizard" />;
