import {PlainScreen} from '#/components/PlainScreen';

export const FatcaInfoForm = () => <PlainScreen title="Fatca info form" />;
