import {PlainScreen} from '#/components/PlainScreen';

export const DirectForm = () => <PlainScreen title="Direct form" />;
