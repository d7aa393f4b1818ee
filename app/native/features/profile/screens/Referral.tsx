import {PlainScreen} from '#/components/PlainScreen';

export const Referral = () => <PlainScreen title="Referral" />;
