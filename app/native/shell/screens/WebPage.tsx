import {PlainScreen} from '#/components/PlainScreen';

export const WebPage = () => <PlainScreen title="Web page" />;
