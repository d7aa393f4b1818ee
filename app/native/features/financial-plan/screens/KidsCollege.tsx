import {PlainScreen} from '#/components/PlainScreen';

export const KidsCollege = () => <PlainScreen title="Kids college" />;
