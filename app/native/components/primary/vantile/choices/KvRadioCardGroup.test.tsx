import {fireEvent, render, screen} from '@testing-library/react';
import {openUrl} from '#/platform/links';
import {KvRadioCardGroup, RadioCardVariants} from './KvRadioCardGroup';

jest.mock('#/platform/links', () => ({openUrl: jest.fn()}));

const options = [
  {key: 'a', label: 100, price: 0, disabled: true, viewAllBenefitsURL: 'https://kovantra.test/a'},
  {key: 'b', label: 200, price: 299, benefits: ['Reviews'], isRecommended: true, testID: 'plan-b', value: 7},
];

test.each(Object.values(RadioCardVariants))(
  '%s cards report their whole option, unless disabled',
  variant => {
    const choose = jest.fn();
    render(
      <KvRadioCardGroup
        options={options}
        selectedOption={{key: 'a'}}
        onClickHandler={choose}
        variant={variant}
      />,
    );
    const [first, second] = screen.getAllByRole('radio');
    expect(screen.getByRole('radio', {checked: true})).toBe(first);
    expect(second?.dataset.testid).toBe('radio-grp-btn radio-plan-b ');
    for (const card of [first, second]) if (card) fireEvent.click(card);
    expect(choose.mock.calls).toEqual([[options[1]]]);
  },
);

test('a plan that can’t be chosen still shows its benefits', () => {
  render(<KvRadioCardGroup options={options} onClickHandler={() => {}} variant="quaternary" />);
  fireEvent.click(screen.getByRole('button', {name: 'View all benefits'}));
  expect(openUrl).toHaveBeenCalledWith('https://kovantra.test/a');
});
