import {PricingTable} from '#/features/advisory/components/PricingTable';

const rows = Array.from({length: 11}, (_, place) => ({
  benefit: `Demo ${place + 1}`,
  regular: place !== 1 && place < 7,
  direct: place !== 0 && place < 7,
  hni: place !== 0,
}));

export const PricingTableDemo = () => <PricingTable tableData={rows} />;
