import {PlainScreen} from '#/components/PlainScreen';

export const AddLifeInsurance = () => <PlainScreen title="Add life insurance" />;
