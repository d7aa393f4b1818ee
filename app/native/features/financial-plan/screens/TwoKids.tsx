import {PlainScreen} from '#/components/PlainScreen';

export const TwoKids = () => <PlainScreen title="Two kids" />;
