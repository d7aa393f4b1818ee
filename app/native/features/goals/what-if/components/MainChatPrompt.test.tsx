import {act, fireEvent, render, screen} from '@testing-library/react';
import type {ChatPrompt} from '../records';
import {bot, more, whatNext} from '../script';
import {MainChatPrompt} from './MainChatPrompt';

const buttonAction = jest.fn();
const chat = (prompts: ChatPrompt[], isLoading = false) => (
  <MainChatPrompt prompts={prompts} isLoading={isLoading} buttonAction={buttonAction} customerName="Asha" />
);
const pass = (time: number) => act(() => void jest.advanceTimersByTime(time));
const shown = () =>
  screen
    .queryAllByText(/^message/)
    .map(({textContent}) => textContent?.at(-1))
    .join('');

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('messages appear one by one, whatever changes meanwhile, and stay when the list is emptied', () => {
  const prompts = [bot('message 1'), more('message 2')];
  const {rerender} = render(chat(prompts));
  pass(1000);
  rerender(chat([...prompts, more('message 3')], true));
  const seen = [499, 1, 1500, 1500].map(time => {
    pass(time);
    return shown();
  });
  expect(seen).toEqual(['', '1', '12', '123']);

  rerender(chat([]));
  expect(shown()).toBe('123');
  expect(screen.queryByTestId('typing-animation')).toBeNull();
});

test('a card accepts only one answer', () => {
  render(chat([whatNext({save: 'Save', close: 'Close'})]));
  pass(1500);
  act(() => {
    for (const key of ['save', 'save', 'close']) fireEvent.click(screen.getByTestId(key));
  });
  expect(buttonAction.mock.calls).toEqual([['save']]);
});
