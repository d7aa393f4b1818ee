import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvSize15Weight520, TypographyColors} from '#/components/primary/vantile/typography';
import {currencyFormatter} from '#/domain/amounts';
import {useOnMount} from '#/state/hooks';
import {getState, useAppSelector} from '#/state/store';
import {planProperties, shouldTriggerEventsHelper, withdrawEvents} from '../events';
import {useWizardParams} from '../wizard/useWizardParams';
import {PairCards} from './PairCards';
import {objectionToPair} from './pairs';
import {SwitchAmountSheet, savedEntry} from './SwitchAmountSheet';
import {usePairFunds} from './usePairFunds';

const NO_FUNDS = {withdrawal: null, investment: null};

/** Rounded down to paise. It cuts the number's text, as 0.29 times 100 gives less than 29. */
const inPaise = (amount: number) => currencyFormatter(amount.toFixed(6).slice(0, -4));

/** One pair of funds, with the amount that goes from one into the other. */
export function FundSwitchingCard({index}: {index: number}) {
  const {intent, isFromFundDetailsPage} = useWizardParams();
  const pairs = useAppSelector(state => state.withdrawMf.customiseWithdrawFundSplitForSwitchOrStp);
  const pair = pairs?.[index] ?? NO_FUNDS;
  const {chooseSource, chooseTarget} = usePairFunds(pair, index);
  const [isSheetOpen, setSheetOpen] = useState(false);
  const [entry, setEntry] = useState(savedEntry(pair));
  const switchAmount = pair.withdrawal?.switchAmount ?? 0;
  const objection = useAppSelector(({withdrawMf}) => objectionToPair(pair, withdrawMf));
  const transact_intent = intent.toLowerCase();

  useOnMount(() => {
    const visit = {
      isFromFundDetailsPage,
      isSwitchInstruction: true,
      customiseWithdrawFundSplitForSwitchOrStp: pairs,
    };
    if (!shouldTriggerEventsHelper(visit)) return;
    const plan = planProperties(getState().withdrawMf.selectedOffering);
    withdrawEvents.onLoad.customiseFundsPV({...plan, transact_intent, funds_customised: false});
  });

  function openSheet() {
    setEntry(savedEntry(pair));
    withdrawEvents.onLoad.fundDetailsPv({transact_intent});
    setSheetOpen(true);
  }

  // Opens the sheet by itself when the catalogue has returned the newest pair's target, if the amount is missing or the
  // target doesn't take it.
  const isFocused = useIsFocused();
  const isLast = index === (pairs?.length ?? 0) - 1;
  const asksForAmount =
    isFocused && isLast && !!pair.withdrawal && !!pair.investment && (!switchAmount || !!objection);
  const ask = useEffectEvent(openSheet);
  useEffect(() => {
    if (asksForAmount) ask();
  }, [asksForAmount]);

  // The sheet mustn't lie over the catalogue, nor wait there for a fund that is gone.
  if (isSheetOpen && !pair.investment) setSheetOpen(false);

  return (
    <View testID={`switch-pair-${index}`}>
      <PairCards pair={pair} chooseSource={chooseSource} chooseTarget={chooseTarget}>
        {pair.investment && (
          <KvPressable
            role="button"
            testID="button-switch-amount"
            hitSlop={12}
            style={atomicStyles.flexShrinkOne}
            onPress={openSheet}
          >
            <KvSize15Weight520 textAlign="right" color={TypographyColors.primary}>
              {switchAmount > 0 ? `Switching ₹\u00a0${inPaise(switchAmount)}` : 'Enter amount'}
            </KvSize15Weight520>
          </KvPressable>
        )}
      </PairCards>
      {!!objection && <InputInfo message={objection} />}
      <SwitchAmountSheet
        index={index}
        pair={pair}
        isOpen={isSheetOpen}
        onClose={() => setSheetOpen(false)}
        entry={entry}
        onEntry={setEntry}
      >
        <PairCards isInSheet pair={pair} chooseSource={chooseSource} chooseTarget={chooseTarget} />
      </SwitchAmountSheet>
    </View>
  );
}
