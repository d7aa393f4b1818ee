import {PlainScreen} from '#/components/PlainScreen';

export const AddRealEstate = () => <PlainScreen title="Add real estate" />;
