import {act, screen} from '@testing-library/react';
import {Text} from 'react-native';
import {renderScreen} from '#/testing/renderScreen';
import {StoryPage} from './StoryPage';

afterEach(() => jest.useRealTimers());

it('turns a page every five seconds, and stays on the last', async () => {
  jest.useFakeTimers();
  const stories = ['one', 'two', 'three'].map(name => () => <Text testID="page">{name}</Text>);
  const {opened} = await renderScreen('story_page', StoryPage, {params: {stories}});
  const seen = [];
  for (const wait of [4999, 1, 4999, 1, 20_000]) {
    await act(() => jest.advanceTimersByTimeAsync(wait));
    seen.push(screen.getByTestId('page').textContent);
  }
  expect(seen).toEqual(['one', 'two', 'two', 'three', 'three']);
  expect(screen.getByTestId('progress-bar-2').style.width).toBe('100%');
  expect(opened).toEqual([]);
});

it.each([['text'], [[]], [['script']]])('leads home if a link brings %j as pages', async stories => {
  const {opened} = await renderScreen('story_page', StoryPage, {params: {stories} as never});
  expect(opened).toMatchObject([{routes: [{name: 'home'}]}]);
});
