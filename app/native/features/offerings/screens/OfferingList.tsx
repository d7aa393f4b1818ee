import {PlainScreen} from '#/components/PlainScreen';

export const OfferingList = () => <PlainScreen title="Offering list" />;
