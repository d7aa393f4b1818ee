import {PlainScreen} from '#/components/PlainScreen';

export const AddEPFInsurance = () => <PlainScreen title="Add EPF insurance" />;
