import {PlainScreen} from '#/components/PlainScreen';

export const MySubscription = () => <PlainScreen title="My subscription" />;
