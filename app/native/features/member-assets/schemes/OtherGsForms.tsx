import {AmountField} from '#/components/primary/vantile/inputs/AmountField';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {govtSchemesActions} from './slice';

/** The form for all other schemes, which have just an amount. */
export function OtherGsForms() {
  const dispatch = useAppDispatch();
  return (
    <AmountField
      label="Current value"
      placeholder="Enter amount"
      keyboardType="decimal-pad"
      testID="textinput-current-value"
      value={useAppSelector(state => state.govtScheme.amountInvested)}
      onChangeValue={amount => dispatch(govtSchemesActions.setAmount(amount))}
    />
  );
}
