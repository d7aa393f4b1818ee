import {type ReactNode, useEffect, useEffectEvent, useState} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {SwitchCard} from '#/components/primary/vantile/choices/SwitchCard';
import {AmountField, leadingDigits} from '#/components/primary/vantile/inputs/AmountField';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {KvSize20Weight600} from '#/components/primary/vantile/typography';
import {WITHDRAW_INTENT_TYPE} from '#/domain/accountConstants';
import {dismissKeyboard} from '#/platform/keyboard';
import {useAppDispatch, useAppSelector} from '#/state/store';
import type {SwitchCartPair} from '../records';
import {withdrawActions} from '../slice';
import {objectionToAmount, transfersOf} from './pairs';

/** `digits` is null until something has been typed: only then is an empty field a fault. */
type Entry = {digits: string | null; isAllUnits: boolean};

/** What the sheet shows when it opens: the choice that was saved for the pair, if there is one. */
export function savedEntry({withdrawal}: SwitchCartPair): Entry {
  const {switchAmount = 0, isAllUnits = false} = withdrawal ?? {};
  return {digits: switchAmount && !isAllUnits ? String(switchAmount) : null, isAllUnits};
}

/** The keyboard goes before the sheet does. */
const CLOSING_DELAY = 1000;

type Props = {
  index: number;
  pair: SwitchCartPair;
  isOpen: boolean;
  onClose: () => void;
  entry: Entry;
  onEntry: (entry: Entry) => void;
  /** The pair's funds. */
  children: ReactNode;
};

/** Asks how much of a fund is to be moved: by a switch once, by an STP each time. */
export function SwitchAmountSheet({index, pair, isOpen, onClose, entry, onEntry, children}: Props) {
  const dispatch = useAppDispatch();
  const isSwitch = useAppSelector(state => state.withdrawMf.intent === WITHDRAW_INTENT_TYPE.SWITCH);
  const transfers = useAppSelector(({withdrawMf}) => transfersOf(withdrawMf));
  const [isSaved, setSaved] = useState(false);
  const {withdrawal, investment} = pair;
  const {digits, isAllUnits} = entry;
  const amount = isAllUnits ? (withdrawal?.amount ?? 0) : Number(digits);
  const error = isAllUnits || digits === null ? '' : objectionToAmount(amount, pair, transfers);

  function close() {
    setSaved(false);
    onClose();
  }
  const closeLater = useEffectEvent(close);
  useEffect(() => {
    if (!isSaved) return;
    const timer = setTimeout(() => closeLater(), CLOSING_DELAY);
    return () => clearTimeout(timer);
  }, [isSaved]);

  function save() {
    if (!withdrawal) return;
    const {fund_scheme_id, folio_number} = withdrawal;
    dismissKeyboard();
    dispatch(withdrawActions.setSwitchAllUnits(isAllUnits));
    dispatch(
      withdrawActions.updateSwitchAmountForWithdrawal({
        fund_scheme_id,
        folio_number,
        switchAmount: amount,
        isAllUnits,
      }),
    );
    setSaved(true);
  }

  const button = {
    label: 'Switch',
    testID: 'button-select-product-account',
    disabled: !investment || !amount || !!error,
    isLoading: isSaved,
    onPress: save,
  };
  return (
    <KvBottomSheet
      open={isOpen}
      onDismiss={close}
      testID="bottom-sheet-switch-summary"
      label="Fund Switch"
      footer={{component: <KvFooterButton customStyle={[a.bgWhite, a.px12]} buttonActions={[button]} />}}
    >
      <View style={[a.px12, a.pt12, a.gap16]}>
        <View accessible role="heading" style={a.px8}>
          <KvSize20Weight600 isParagraph>Fund Switch</KvSize20Weight600>
        </View>
        {children}
        {isSwitch && (
          <SwitchCard
            label="All holding units"
            testID={`switch-allunit-${index}`}
            cardStyles={[a.br13, a.borderGray200]}
            enabled={isAllUnits}
            isDisabled={isSaved}
            onToggle={isOn => onEntry({digits: null, isAllUnits: isOn})}
          />
        )}
        <AmountField
          testID="textinput-edit-monthly-sip"
          label={isSwitch ? undefined : 'Monthly Transfer amount'}
          placeholder={isSwitch ? 'Enter amount' : 'Enter Monthly STP'}
          showContainerBorder
          value={isAllUnits ? amount : (digits ?? '')}
          readDigits={leadingDigits}
          onChangeValue={typed => onEntry({digits: typed, isAllUnits: false})}
          isDisabled={isAllUnits || isSaved}
          error={error}
          hint={<InputInfo hideIcon message="Might get affected by market change." />}
        />
      </View>
    </KvBottomSheet>
  );
}
