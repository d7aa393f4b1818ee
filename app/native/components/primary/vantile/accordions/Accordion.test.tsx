import {fireEvent, render, screen} from '@testing-library/react';
import {Accordion, type AccordionListItem} from './Accordion';

const items: AccordionListItem[] = [
  {title: 'Funds', description: 'three funds'},
  {title: 'Always', description: 'a note', isExpandable: false, showContent: true},
];

test('one item at most is open, items that come later included', () => {
  const {rerender} = render(<Accordion itemList={items} />);
  rerender(<Accordion itemList={[...items, {title: 'Gold', description: 'some gold'}]} />);
  const shown = () => ['three funds', 'a note', 'some gold'].filter(text => screen.queryByText(text));
  const after = (title: string) => {
    fireEvent.click(screen.getByText(title));
    return shown();
  };
  expect(shown()).toEqual(['a note']);
  expect(after('Funds')).toEqual(['three funds', 'a note']);
  expect(after('Gold')).toEqual(['a note', 'some gold']);
  expect(after('Always')).toEqual(['a note', 'some gold']);
  expect(after('Gold')).toEqual(['a note']);
});
