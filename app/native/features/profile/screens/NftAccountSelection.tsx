import {PlainScreen} from '#/components/PlainScreen';

export const NftAccountSelection = () => <PlainScreen title="Nft account selection" />;
