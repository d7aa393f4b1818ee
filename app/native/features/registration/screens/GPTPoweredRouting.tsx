import {PlainScreen} from '#/components/PlainScreen';

export const GPTPoweredRouting = () => <PlainScreen title="GPT powered routing" />;
