import {PlainScreen} from '#/components/PlainScreen';

export const Statements = () => <PlainScreen title="Statements" />;
