import {fireEvent, screen} from '@testing-library/react';
import {useWealth} from '#/features/portfolio/hooks';
import {composeMail} from '#/platform/mail';
import {renderScreen} from '#/testing/renderScreen';
import {RemoveMember} from './RemoveMember';

jest.mock('#/platform/mail', () => ({composeMail: jest.fn()}));
jest.mock('#/features/portfolio/hooks', () => ({useWealth: jest.fn()}));

test.each([
  [1, []],
  [
    0,
    [
      [
        expect.objectContaining({
          subject: 'Important - Delete Anita Mehta’s investor account',
          body: expect.stringContaining('Email ID rohan@example.com. Please'),
        }),
      ],
    ],
  ],
])('closing the account of a member worth ₹%d', async (current_value, mails) => {
  jest.mocked(composeMail).mockClear();
  jest.mocked(useWealth).mockReturnValue({current_value} as never);
  await renderScreen('member_screen', () => (
    <RemoveMember id="m" fullName="Anita Mehta" email="rohan@example.com" />
  ));
  fireEvent.click(screen.getByText('Remove Anita Mehta'));
  const confirm = await screen.findByText('Confirm and Request Closure');
  expect(!!screen.queryByText('You must withdraw all investments to close this account')).toBe(
    current_value > 0,
  );
  fireEvent.click(confirm);
  expect(jest.mocked(composeMail).mock.calls).toEqual(mails);
});
