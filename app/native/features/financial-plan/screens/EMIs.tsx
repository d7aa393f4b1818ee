import {PlainScreen} from '#/components/PlainScreen';

export const EMIs = () => <PlainScreen title="EMIs" />;
