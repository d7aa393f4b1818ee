import {PlainScreen} from '#/components/PlainScreen';

export const Notifications = () => <PlainScreen title="Notifications" />;
