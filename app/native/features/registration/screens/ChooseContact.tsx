import {PlainScreen} from '#/components/PlainScreen';

export const ChooseContact = () => <PlainScreen title="Choose contact" />;
