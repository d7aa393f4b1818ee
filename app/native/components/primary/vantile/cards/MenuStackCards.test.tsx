import {fireEvent, render, screen} from '@testing-library/react';
import {MenuStackCards} from './MenuStackCards';

test('rows and switches of a menu report to their entries, unless they are disabled', () => {
  const calls: string[] = [];
  const menu = (enabled: boolean) => (
    <MenuStackCards
      testID="menu"
      listArray={[
        {item: {text: 'Profile'}, onClick: () => calls.push('profile')},
        {item: {text: 'Bank', isCardDisabled: true}, onClick: () => calls.push('bank')},
        {item: {text: 'Lock', enabled}, isSwitchCard: true, onClick: isOn => calls.push(`lock ${isOn}`)},
      ]}
    />
  );
  const {rerender} = render(menu(false));
  const lock = screen.getByRole('switch', {name: 'Lock'});
  for (const place of [screen.getByTestId('menuitem-menu-base-0'), screen.getByText('Bank'), lock, lock])
    fireEvent.click(place);
  expect(calls).toEqual(['profile', 'lock true', 'lock false']);
  rerender(menu(true));
  expect(screen.getByRole('switch', {checked: true})).toBe(lock);
  expect(calls).toHaveLength(3);
});
