import {PlainScreen} from '#/components/PlainScreen';

export const MandateWizard = () => <PlainScreen title="Mandate wizard" />;
