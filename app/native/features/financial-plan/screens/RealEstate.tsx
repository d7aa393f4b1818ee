import {PlainScreen} from '#/components/PlainScreen';

export const RealEstate = () => <PlainScreen title="Real estate" />;
