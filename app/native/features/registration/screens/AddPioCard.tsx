import {PlainScreen} from '#/components/PlainScreen';

export const AddPioCard = () => <PlainScreen title="Add pio card" />;
