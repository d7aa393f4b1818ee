import {render, screen} from '@testing-library/react-native';
import {act} from 'react';
import {AccessibilityInfo} from 'react-native';
import {ASSISTANT} from '../conversation';
import type {ChatMessage} from '../records';
import {MessageList} from './MessageList';

const reply = (id: number, text: string) =>
  ({_id: id, text, createdAt: new Date(), user: {_id: ASSISTANT, name: '', avatar: ''}}) as ChatMessage;

test('a reply is told once it pauses, and what comes after the pause without what was told before', () => {
  jest.useFakeTimers();
  const tell = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  const list = (...messages: ChatMessage[]) => <MessageList messages={messages} onChoose={() => {}} />;
  const greeting = reply(1, 'Hello');
  render(list(greeting));
  for (const [text, wait] of [
    ['Your plan', 500],
    ['Your plan is on', 2000],
    ['Your plan is on track.', 2000],
  ] as const) {
    screen.rerender(list(reply(2, text), greeting));
    act(() => jest.advanceTimersByTime(wait));
  }
  expect(tell.mock.calls.map(([words]) => words.trim())).toEqual(['Your plan is on', 'track.']);
  screen.unmount();
  jest.useRealTimers();
});
