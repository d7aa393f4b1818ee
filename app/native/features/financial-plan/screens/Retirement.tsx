import {PlainScreen} from '#/components/PlainScreen';

export const Retirement = () => <PlainScreen title="Retirement" />;
