import {render, screen} from '@testing-library/react-native';
import {AccessibilityInfo} from 'react-native';
import {InputInfo} from './InputInfo';

test('an error is told at once, after what is being said, and a hint only when it changes', () => {
  const told: unknown[] = [];
  jest
    .spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions')
    .mockImplementation(text => void told.push(text));
  jest
    .spyOn(AccessibilityInfo, 'announceForAccessibility')
    .mockImplementation(text => void told.push(`at once: ${text}`));
  const form = (words: string, error = '') => (
    <>
      <InputInfo hideIcon message={words} />
      {error && <InputInfo message={error} />}
    </>
  );
  render(form('Ten lakh'));
  expect(told).toEqual([]);
  screen.rerender(form('Ten lakh', 'Enter a year'));
  screen.rerender(form('Twelve lakh', 'Enter a year'));
  expect(told).toEqual(['Enter a year', 'at once: Twelve lakh']);
  screen.unmount();
});
