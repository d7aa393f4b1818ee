import {PlainScreen} from '#/components/PlainScreen';

export const AdvisoryAgreementStatus = () => <PlainScreen title="Advisory agreement status" />;
