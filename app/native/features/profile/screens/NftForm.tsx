import {PlainScreen} from '#/components/PlainScreen';

export const NftForm = () => <PlainScreen title="Nft form" />;
