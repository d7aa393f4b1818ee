import {PlainScreen} from '#/components/PlainScreen';

export const NotificationPreferences = () => <PlainScreen title="Notification preferences" />;
