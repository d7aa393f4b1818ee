import {PlainScreen} from '#/components/PlainScreen';

export const MutualFundsTab = () => <PlainScreen title="Mutual funds tab" />;
