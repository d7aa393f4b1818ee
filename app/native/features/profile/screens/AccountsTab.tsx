import {PlainScreen} from '#/components/PlainScreen';

export const AccountsTab = () => <PlainScreen title="Accounts tab" />;
