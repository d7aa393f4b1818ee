import {PlainScreen} from '#/components/PlainScreen';

export const InvestMfWizard = () => <PlainScreen title="Invest mf wizard" />;
