import {PlainScreen} from '#/components/PlainScreen';

export const UpdateNftForm = () => <PlainScreen title="Update nft form" />;
