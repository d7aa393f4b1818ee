import {act, fireEvent, render, screen} from '@testing-library/react';
import {StoryContainer} from './StoryContainer';

const content = ['One', 'Two', 'Three', 'Four'].map(title => ({title}));
const images = content.map(({title}) => ({uri: `${title}.webp`}));

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
});

/** In small steps, after each of which the screen is drawn. */
function wait(milliseconds: number) {
  for (let time = 0; time < milliseconds; time += 50) act(() => jest.advanceTimersByTime(50));
}
const title = () => screen.getByRole('heading').textContent;
const press = (name: string) => fireEvent.click(screen.getByRole('button', {name}));

test('each page has its time, and the last one stays', () => {
  const onComplete = jest.fn();
  render(<StoryContainer visible content={content} images={images} onComplete={onComplete} />);
  wait(4950);
  expect(title()).toBe('One');
  wait(50);
  expect(title()).toBe('Two');
  wait(14_950);
  expect(onComplete).not.toHaveBeenCalled();
  wait(50);
  expect([title(), onComplete.mock.calls.length]).toEqual(['Four', 1]);
  wait(20_000);
  press('Next page');
  expect(title()).toBe('One');
  wait(5000);
  expect([title(), onComplete.mock.calls.length]).toEqual(['Two', 1]);
});

test('presses turn the pages round and begin their time anew; a pause stops it', () => {
  const story = (enableProgress: boolean) => (
    <StoryContainer
      visible
      content={content}
      images={images}
      lastStoryScreenIndex={0}
      enableProgress={enableProgress}
    />
  );
  const {rerender} = render(story(true));
  wait(3000);
  press('Previous page');
  expect(title()).toBe('Four');
  press('Next page');
  wait(4000);
  expect(title()).toBe('One');
  rerender(story(false));
  wait(60_000);
  expect(title()).toBe('One');
  rerender(story(true));
  wait(5000);
  expect(title()).toBe('Two');
});
