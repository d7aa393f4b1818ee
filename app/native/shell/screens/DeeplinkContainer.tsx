import {PlainScreen} from '#/components/PlainScreen';

export const DeeplinkContainer = () => <PlainScreen title="Deeplink container" />;
