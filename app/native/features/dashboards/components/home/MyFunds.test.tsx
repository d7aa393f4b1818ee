import {act, render} from '@testing-library/react';
import {Provider} from 'react-redux';
import {callUserDetails} from '#/features/portfolio/user/userActions';
import {userActions} from '#/features/portfolio/user/userSlice';
import {store} from '#/shell/store';
import {MyFunds} from './MyFunds';

type Shown = {member_id?: string | null; member_group_id?: string | null};
const mockHoldings = jest.fn((_: Shown) => null);
jest.mock('#/features/wealth/components/ProductHoldings', () => ({
  ProductHoldings: (props: Shown) => mockHoldings(props),
}));

test('accounts with the same PAN are shown together, and everybody’s if nobody is chosen', () => {
  const members = [
    {id: 'asha', pan_hash: 'a'},
    {id: 'asha-joint', pan_hash: 'a'},
    {id: 'ravi', pan_hash: 'r'},
    {id: 'mina', pan_hash: ''},
    {id: 'tara', pan_hash: null},
  ];
  store.dispatch(callUserDetails.fulfilled({data: {id: 'user', lead_id: 'lead', members}}, ''));
  render(
    <Provider store={store}>
      <MyFunds showAll />
    </Provider>,
  );
  const shownFor = (member_id?: string) => {
    act(() => {
      store.dispatch(userActions.setSelectedProductAccount(member_id ? {id: 'account', member_id} : {}));
    });
    const [shown] = mockHoldings.mock.lastCall ?? [];
    return [shown?.member_id, shown?.member_group_id];
  };
  expect(members.map(({id}) => shownFor(id))).toEqual([
    ['asha', 'a'],
    ['asha-joint', 'a'],
    ['ravi', null],
    ['mina', null],
    ['tara', null],
  ]);
  expect(shownFor()).toEqual([null, null]);
});
