import {PlainScreen} from '#/components/PlainScreen';

export const WithdrawMfWizard = () => <PlainScreen title="Withdraw mf wizard" />;
