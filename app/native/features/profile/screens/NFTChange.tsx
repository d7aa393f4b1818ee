import {PlainScreen} from '#/components/PlainScreen';

export const NFTChange = () => <PlainScreen title="NFT change" />;
