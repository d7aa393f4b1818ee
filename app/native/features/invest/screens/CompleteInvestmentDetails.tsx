import {PlainScreen} from '#/components/PlainScreen';

export const CompleteInvestmentDetails = () => <PlainScreen title="Complete investment details" />;
