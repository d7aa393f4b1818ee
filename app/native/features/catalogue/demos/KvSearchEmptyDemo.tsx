import {imageAssets} from '#/components/imageAssets';
import {KvSearchEmptyState} from '#/components/primary/vantile/inputs/KvSearchEmptyState';

export const KvSearchEmptyDemo = () => (
  <KvSearchEmptyState
    label="We didn’t find a match"
    subLabel="Please try searching for other funds."
    icon={imageAssets.notFound}
  />
);
