import {PlainScreen} from '#/components/PlainScreen';

export const NotificationBell = () => <PlainScreen title="Notification bell" />;
