import {PlainScreen} from '#/components/PlainScreen';

export const EnableNotifications = () => <PlainScreen title="Enable notifications" />;
