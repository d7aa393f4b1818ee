import {PlainScreen} from '#/components/PlainScreen';

export const CustomiseFund = () => <PlainScreen title="Customise fund" />;
