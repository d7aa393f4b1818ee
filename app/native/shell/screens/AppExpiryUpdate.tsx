import {PlainScreen} from '#/components/PlainScreen';

export const AppExpiryUpdate = () => <PlainScreen title="App expiry update" />;
