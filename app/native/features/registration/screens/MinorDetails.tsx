import {PlainScreen} from '#/components/PlainScreen';

export const MinorDetails = () => <PlainScreen title="Minor details" />;
