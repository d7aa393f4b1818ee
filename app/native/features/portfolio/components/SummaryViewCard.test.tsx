/*
 * Renders the card with small listings and reads back the text of its rows, found by test ID, and
 * the weights of the bar's blocks, found by their colour. The tests cover which rows are left out,
 * when there is a bar, how percentages are rounded, and that the card and its button answer to
 * separate presses.
 */
import {fireEvent, render, screen} from '@testing-library/react';
import {SummaryViewCard} from './SummaryViewCard';

/**
 * The fixed colour is what shares() looks for, so blocks of another colour would go uncounted.
 */
const row = (title: string, amount: number | string, rest = {}) => ({
  title,
  amount,
  color: 'rgb(1, 2, 3)',
  ...rest,
});
const texts = () => screen.getAllByTestId(/^row-/).map(({textContent}) => textContent);

/** The bar's blocks share a row by their weight. */
const shares = (container: HTMLElement) =>
  [...container.querySelectorAll<HTMLElement>('div')]
    .filter(({style}) => style.backgroundColor === 'rgb(1, 2, 3)' && style.flexGrow)
    .map(({style}) => Number(style.flexGrow));

test('rows that round to nothing are left out, the bar has the positive parts of the whole', () => {
  const {container} = render(
    <SummaryViewCard
      sectionHeading="Wealth"
      headerAmount="1234567.6"
      combinedListing={[row('A', 100), row('B', -100), row('C', '300'), row('D', 0.44), row('E', 0.45)]}
    />,
  );
  // The row of -100 isn't above zero, and 0.44 rounds to zero. The row of 0.45 just passes, though
  // its amount is then printed as 0: whether a row shows and how its figure is written are decided
  // apart.
  expect(texts()).toEqual(['A₹\u202f100\u202f', 'C₹\u202f300\u202f', 'E₹\u202f0\u202f']);
  expect(screen.getByText('₹ 12,34,568')).toBeTruthy();
  expect(shares(container).map(Math.round)).toEqual([25, 75]);
});

// One part would fill the whole bar and tell nothing, hence the need for isSingleItem.
test('a single part has no bar, unless the card asks for one', () => {
  const {container, rerender} = render(<SummaryViewCard combinedListing={[row('A', 5)]} />);
  expect(shares(container)).toEqual([]);
  rerender(<SummaryViewCard isSingleItem combinedListing={[row('A', 5)]} />);
  expect(shares(container)).toEqual([100]);
});

// Rounding is the default, and either of the two options is enough to turn it off.
test.each([
  [{}, ['12%', '13%']],
  [{shouldRoundOff: false}, ['12.44%', '12.5%']],
  [{isFinPlanReturn: true}, ['12.44%', '12.5%']],
])('percentages with %j', (options, shown) => {
  render(<SummaryViewCard showPercentage combinedListing={[row('', 12.44), row('', 12.5)]} {...options} />);
  expect(texts()).toEqual(shown);
});

test('the card and its button are pressed apart', () => {
  const onCard = jest.fn();
  const onButton = jest.fn();
  render(
    <SummaryViewCard
      sectionHeading="Committed"
      combinedListing={[row('A', 0, {isAlwaysVisible: true})]}
      handleChevronClick={onCard}
      ctaTxt="Manage"
      ctaClick={onButton}
    />,
  );
  // The button goes first: were it inside the pressable part, this press could reach the card's
  // handler as well.
  fireEvent.click(screen.getByText('Manage'));
  expect([onCard, onButton].map(({mock}) => mock.calls.length)).toEqual([0, 1]);
  fireEvent.click(screen.getByText('Committed'));
  expect([onCard, onButton].map(({mock}) => mock.calls.length)).toEqual([1, 1]);
});
