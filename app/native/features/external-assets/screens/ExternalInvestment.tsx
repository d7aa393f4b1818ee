import {PlainScreen} from '#/components/PlainScreen';

export const ExternalInvestment = () => <PlainScreen title="External investment" />;
