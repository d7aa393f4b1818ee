import {render} from '@testing-library/react';
import {SAmount} from './SAmount';

test.each([
  [750, '₹·750', '₹·750', '₹·750·'],
  [1234.6, '₹·1,235', '₹·1,234.6', '₹·1.23·K'],
  ['150000', '₹·1,50,000', '₹·1,50,000', '₹·1.50·L'],
  [12345678, '₹·1,23,45,678', '₹·1,23,45,678', '₹·1.23·Cr'],
  [-150000, '₹·-1,50,000', '₹·-1,50,000', '₹·-1.50·L'],
  [1234.567, '₹·1,235', '₹·1,234.57', '₹·1.23·K'],
  [999.6, '₹·1,000', '₹·999.6', '₹·1000·'],
  [undefined, '₹·0', '₹·0', '₹·0·'],
])('%s rupees', (amount, full, precise, short) => {
  const text = (props: object) =>
    render(<SAmount {...props}>{amount}</SAmount>).container.textContent?.replaceAll('\u202f', '·');
  expect([text({}), text({maxPrecision: 2}), text({isHumanizedAmount: true})]).toEqual([
    full,
    precise,
    short,
  ]);
});
