import {PlainScreen} from '#/components/PlainScreen';

export const UpdateAddressForm = () => <PlainScreen title="Update address form" />;
