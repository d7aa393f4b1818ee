import {PlainScreen} from '#/components/PlainScreen';

export const MemberDetails = () => <PlainScreen title="Member details" />;
