import {PlainScreen} from '#/components/PlainScreen';

export const ChooseInsurance = () => <PlainScreen title="Choose insurance" />;
