import {PlainScreen} from '#/components/PlainScreen';

export const NetworkLoggerScreen = () => <PlainScreen title="Network logger" />;
