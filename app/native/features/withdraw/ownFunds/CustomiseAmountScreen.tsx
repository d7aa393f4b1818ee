import {type ReactNode, useState} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {AmountField} from '#/components/primary/vantile/inputs/AmountField';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';
import {
  KvSize14Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {WITHDRAW_INTENT_TYPE} from '#/domain/accountConstants';
import {FundCard} from '#/features/funds/components/FundCard';
import {useAppSelector} from '#/state/store';
import {rupees} from '../amounts';
import {WITHDRAW_BY_KEYS, type WithdrawBy} from '../constants';
import type {WithdrawCartEntry} from '../records';
import {getSelectedFundDetails, getTimeUnitForFrequencyDescription} from '../switchRules';
import {availableText, customAmountError, instalmentError} from './fundAmount';

const {AMOUNT, LONG_TERM, ALL} = WITHDRAW_BY_KEYS;

export type AmountChoice = {amount: number; withdraw_by: WithdrawBy};

type Props = {
  /** If the fund is in the cart, with the amount and the way that were chosen there. */
  fund: WithdrawCartEntry;
  onChangeInvestValue: (choice: AmountChoice) => void;
  gotoWithdrawalFactsheet?: (fund: WithdrawCartEntry) => void;
  actionTrackEvent?: (label: string) => void;
  isCardClickDisabled?: boolean;
};

/** How much to take from one fund: once, or with each instalment of a withdrawal plan. */
export function CustomiseAmountScreen(props: Props) {
  const {fund, gotoWithdrawalFactsheet, isCardClickDisabled = false} = props;
  const isPlan = useAppSelector(state => state.withdrawMf.intent === WITHDRAW_INTENT_TYPE.SWP);
  const {installments, frequency} = useAppSelector(state => state.withdrawMf.switchDetails);
  return (
    <View style={a.px12}>
      <SheetTitle title={isPlan ? 'Monthly Withdrawal Amount' : 'Withdraw from this Fund'}>
        {isPlan && getTimeUnitForFrequencyDescription(installments, frequency)}
      </SheetTitle>
      <View style={a.mb12}>
        <FundCard
          name={fund.name}
          logo={fund.logo}
          isLightBackground
          onCardPress={isCardClickDisabled ? undefined : () => gotoWithdrawalFactsheet?.(fund)}
        />
      </View>
      {isPlan ? <InstalmentForm {...props} /> : <ChoiceForm {...props} />}
    </View>
  );
}

const wholeRupees = ({amount}: WithdrawCartEntry) => (amount ? String(Math.floor(amount)) : '');

function wayOf({withdraw_by}: WithdrawCartEntry) {
  if (!withdraw_by) return undefined;
  return withdraw_by === ALL || withdraw_by === LONG_TERM ? withdraw_by : AMOUNT;
}

function ChoiceForm({fund, onChangeInvestValue, actionTrackEvent}: Props) {
  const {netCurrentValue = 0, netLongTermValue = 0} = fund;
  const [text, setText] = useState(wholeRupees(fund));
  const [way, setWay] = useState(wayOf(fund));
  const [amountAsChosen, setAmountAsChosen] = useState(Number(text));
  const typed = Number(text);
  const error = way === AMOUNT ? customAmountError(typed, fund) : '';

  const custom = {
    key: AMOUNT,
    value: typed,
    change: typed === amountAsChosen ? '' : 'amount change',
    label: <OptionLabel title="Custom Amount" note={way === AMOUNT ? '' : 'Choose to enter custom amount'} />,
    subLabel:
      way === AMOUNT ? (
        <Field
          placeholder="Please enter amount"
          text={text}
          onChange={setText}
          error={error}
          hint={<InputInfo hideIcon message={availableText(fund)} />}
        />
      ) : undefined,
  };
  const longTerm = {
    key: LONG_TERM,
    value: netLongTermValue,
    change: 'amount change - withdraw ltcg',
    label: (
      <OptionLabel
        title={rupees(netLongTermValue)}
        note="Withdraw long term gains only"
        isOff={!netLongTermValue}
      />
    ),
    disabled: !netLongTermValue,
  };
  const all = {
    key: ALL,
    value: netCurrentValue,
    change: 'amount change - withdraw all',
    label: <OptionLabel title={rupees(netCurrentValue)} note="Withdraw all units in this fund" />,
  };
  const options = longTerm.disabled ? [custom, all, longTerm] : [custom, longTerm, all];
  const chosen = options.find(({key}) => key === way);

  function updateChanges() {
    if (!chosen) return;
    actionTrackEvent?.(chosen.change);
    onChangeInvestValue({amount: chosen.value, withdraw_by: chosen.key});
  }

  return (
    <>
      <KvRadioGroup
        showBorder
        options={options}
        selectedOption={chosen}
        onClickHandler={({key}) => {
          // A press on the amount's field reaches its row too, whose way is chosen already.
          if (key !== way) setAmountAsChosen(typed);
          setWay(key);
        }}
      />
      <Continue disabled={!chosen || !!error} onPress={updateChanges} />
    </>
  );
}

function InstalmentForm({fund, onChangeInvestValue, actionTrackEvent}: Props) {
  const {installments, frequency} = useAppSelector(state => state.withdrawMf.switchDetails);
  const record = useAppSelector(state => getSelectedFundDetails(state.withdrawMf.fundDetails, fund.fund_id));
  const [typed, setTyped] = useState<string>();
  const text = typed ?? wholeRupees(fund);
  const amount = Number(text);
  const error = instalmentError(amount, {
    least: record?.swp?.[frequency.toLowerCase()]?.min_amount ?? 0,
    installments,
    available: fund.netCurrentValue ?? 0,
  });

  function updateChanges() {
    actionTrackEvent?.(amount === fund.amount ? '' : 'amount change');
    onChangeInvestValue({amount, withdraw_by: AMOUNT});
  }

  return (
    <>
      <View style={a.mb12}>
        <Field
          placeholder="Enter amount"
          text={text}
          onChange={setTyped}
          error={typed === undefined ? '' : error}
        />
      </View>
      <Continue disabled={!amount || !!error} onPress={updateChanges} />
    </>
  );
}

const OptionLabel = ({title, note, isOff = false}: {title: string; note: string; isOff?: boolean}) => (
  <View style={a.gap4}>
    <KvSize16Weight520 color={isOff ? TypographyColors.weak : undefined}>{title}</KvSize16Weight520>
    {!!note && (
      <KvSize14Weight440 color={TypographyColors.weak} isParagraph>
        {note}
      </KvSize14Weight440>
    )}
  </View>
);

type FieldProps = {
  placeholder: string;
  text: string;
  onChange: (text: string) => void;
  error: string;
  hint?: ReactNode;
};

const Field = ({text, onChange, ...field}: FieldProps) => (
  <AmountField
    {...field}
    testID="textinput-custom-amount"
    autoFocus
    showContainerBorder
    bottomMargin={a.mb0}
    value={text}
    onChangeValue={onChange}
  />
);

const Continue = (props: {disabled: boolean; onPress: () => void}) => (
  <KvButton {...props} testID="button-withdraw-update-amount" additionalStyles={a.mt4}>
    Continue
  </KvButton>
);
