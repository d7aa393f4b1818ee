import {PlainScreen} from '#/components/PlainScreen';

export const NotificationsMore = () => <PlainScreen title="Notifications more" />;
