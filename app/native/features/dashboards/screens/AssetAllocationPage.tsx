import {PlainScreen} from '#/components/PlainScreen';

export const AssetAllocationPage = () => <PlainScreen title="Asset allocation page" />;
