import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {AmountField} from '#/components/primary/vantile/inputs/AmountField';
import {ChoiceSheet} from '#/components/primary/vantile/pickers/ChoiceSheet';
import {KvDropdown} from '#/components/primary/vantile/pickers/KvDropdown';
import {useAppDispatch, useAppSelector} from '#/state/store';
import type {FundOption} from './catalogue';
import {chosenFund, fundsOf} from './schemeEntry';
import {changeSchemeAmount, NPS_AMOUNT_FIELDS, setFundDetails} from './slice';

const keyOf = ({label, value}: FundOption) => `${label}-${value}`;

/** The form for a pension account: its fund, and the amount in each asset class. */
export function NpsForm() {
  const dispatch = useAppDispatch();
  const entry = useAppSelector(state => state.govtScheme);
  const fund = chosenFund(entry);
  const [isChoosing, setChoosing] = useState(false);
  const [marked, setMarked] = useState('');
  return (
    <>
      <View style={atomicStyles.mb20}>
        <KvDropdown
          label="Fund name"
          placeholder="Select a fund"
          testID="dropdown-fund"
          selectedValue={fund?.label}
          dropdownClick={() => {
            setMarked(fund ? keyOf(fund) : '');
            setChoosing(true);
          }}
        />
      </View>
      {NPS_AMOUNT_FIELDS.map(([label, field]) => (
        <AmountField
          key={field}
          label={label}
          placeholder="Enter amount"
          keyboardType="decimal-pad"
          testID={`textinput-${field}`}
          value={Math.round(entry[field])}
          onChangeValue={text => dispatch(changeSchemeAmount({key: label, value: Number(text)}))}
        />
      ))}
      <ChoiceSheet
        open={isChoosing}
        onClose={() => setChoosing(false)}
        title="Select Fund"
        options={fundsOf(entry).map(option => ({key: keyOf(option), label: option.label}))}
        selectedKey={marked}
        onPick={({key}) => setMarked(key)}
        canContinue={!!marked}
        onContinue={() => {
          dispatch(setFundDetails(marked));
          setChoosing(false);
        }}
      />
    </>
  );
}
