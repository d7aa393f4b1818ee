import {render, screen} from '@testing-library/react-native';
import {Text} from 'react-native';
import {Coverable, Ground, useCover} from './cover';

function Layer({name, isOpen}: {name: string; isOpen: boolean}) {
  const isCovered = useCover(isOpen);
  return (
    isOpen && (
      <Coverable isCovered={isCovered}>
        <Text>{name}</Text>
      </Coverable>
    )
  );
}

const app = (open: string[]) => (
  <>
    <Ground>
      <Text>Home</Text>
    </Ground>
    <Layer name="Sheet" isOpen={open.includes('Sheet')} />
    <Layer name="Second sheet" isOpen={open.includes('Second sheet')} />
  </>
);

test('a screen reader finds only the layer on top, and what it covered once it has closed', () => {
  render(app([]));
  const found = () =>
    screen.getAllByText(/./, {includeHiddenElements: false}).map(({props}) => props.children);
  for (const [open, top] of [
    [['Sheet'], 'Sheet'],
    [['Sheet', 'Second sheet'], 'Second sheet'],
    [['Sheet'], 'Sheet'],
    [['Sheet', 'Second sheet'], 'Second sheet'],
    // The lower one goes first, as when it has led on to the second.
    [['Second sheet'], 'Second sheet'],
    [[], 'Home'],
  ] as const) {
    screen.rerender(app([...open]));
    expect(found()).toEqual([top]);
  }
  screen.unmount();
});
