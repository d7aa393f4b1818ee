import {PlainScreen} from '#/components/PlainScreen';

export const OtherProvidentFunds = () => <PlainScreen title="Other provident funds" />;
