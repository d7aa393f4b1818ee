import {PlainScreen} from '#/components/PlainScreen';

export const ChooseFundType = () => <PlainScreen title="Choose fund type" />;
