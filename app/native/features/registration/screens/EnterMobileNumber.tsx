import {PlainScreen} from '#/components/PlainScreen';

export const EnterMobileNumber = () => <PlainScreen title="Enter mobile number" />;
