import {change} from '../../../e2e/phones/systemNetwork';
import {isOnline, onNetwork, refreshNetwork} from './network';

test('a phone that hasn’t looked yet can’t tell; one that has can', async () => {
  const heard: (boolean | null)[] = [];
  onNetwork(online => heard.push(online));
  expect([await isOnline(), await refreshNetwork()]).toEqual([null, null]);
  change('none');
  expect([await isOnline(), await refreshNetwork()]).toEqual([false, false]);
  change('wifi');
  expect(heard).toEqual([null, false, true]);
});
