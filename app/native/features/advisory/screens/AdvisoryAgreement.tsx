import {PlainScreen} from '#/components/PlainScreen';

export const AdvisoryAgreement = () => <PlainScreen title="Advisory agreement" />;
