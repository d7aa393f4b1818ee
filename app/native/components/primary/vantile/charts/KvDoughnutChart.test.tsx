import {render, screen, waitFor} from '@testing-library/react';
import {KvDoughnutChart} from './KvDoughnutChart';

const colors = ['red', 'green', 'blue'];
const drawn = () =>
  Array.from(screen.getByRole('img').querySelectorAll('path'), path => path.getAttribute('fill'));

test('a ring grows into its slices, or shows them at once; an empty slice leaves nothing', async () => {
  const data = [
    {title: 'Equity', value: 30},
    {title: 'Gold', value: 0},
    {title: 'Debt', value: 70},
  ];
  const {unmount} = render(<KvDoughnutChart graphicData={data} graphicColor={colors} />);
  expect(drawn()).toEqual(['blue']);
  await waitFor(() => expect(drawn()).toEqual(['red', 'blue']), {timeout: 3000});
  expect(screen.queryByText('Gold')).toBeNull();
  unmount();
  render(<KvDoughnutChart hideAnimation hideLabels graphicData={data} graphicColor={colors} />);
  expect(drawn()).toEqual(['red', 'blue']);
  expect(screen.queryByText('Debt')).toBeNull();
});
