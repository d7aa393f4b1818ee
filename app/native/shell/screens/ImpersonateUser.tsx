import {PlainScreen} from '#/components/PlainScreen';

export const ImpersonateUser = () => <PlainScreen title="Impersonate user" />;
