import {PlainScreen} from '#/components/PlainScreen';

export const KycDetails = () => <PlainScreen title="Kyc details" />;
