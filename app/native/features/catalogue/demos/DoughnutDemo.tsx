import {KvDoughnutChart} from '#/components/primary/vantile/charts/KvDoughnutChart';

const colors = ['#0EB364', '#FDCF33', '#C4CCDD'];
const slices = [
  {title: 'a', value: 5},
  {title: 'b', value: 300},
  {title: 'c', value: 40},
];

export const DoughnutDemo = () => <KvDoughnutChart graphicColor={colors} graphicData={slices} />;
