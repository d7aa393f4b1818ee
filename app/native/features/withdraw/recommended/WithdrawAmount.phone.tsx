import {fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {freshStore} from '#/testing/freshStore';
import {WithdrawAmount} from './WithdrawAmount';

// A phone puts the cursor back to the `selection` that it is given, also after a tap elsewhere in the field.
test('a typed digit holds the cursor only until the field is touched', () => {
  render(
    <Provider store={freshStore()}>
      <WithdrawAmount />
    </Provider>,
  );
  const field = () => screen.getByTestId('textinput-withdraw-amount');
  for (const text of ['₹70', '₹7500', '₹,500', '8₹500']) fireEvent.changeText(field(), text);
  expect(field()).toHaveProp('selection', expect.anything());
  fireEvent(field(), 'touchStart');
  expect(field()).not.toHaveProp('selection');
  expect(field()).toHaveProp('value', '₹8,500');
});
