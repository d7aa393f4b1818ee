import {useState} from 'react';
import {ScrollView, View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {KvSize14Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {pluralizeWord} from '#/domain/utilities';
import {useOnMount} from '#/state/hooks';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';
import {rupees} from '../amounts';
import {isSelectedFundExistsInCart} from '../cart';
import {MF_WITHDRAWAL_FLOW, MF_WITHDRAWAL_STEPS} from '../constants';
import {planProperties, withdrawEvents} from '../events';
import type {WithdrawCartEntry} from '../records';
import {withdrawActions} from '../slice';
import {useOpenSummary} from '../wizard/useOpenSummary';
import {type AmountChoice, CustomiseAmountScreen} from './CustomiseAmountScreen';
import {DisplayFundCards} from './DisplayFundCards';
import {keyOf, linesOf} from './holdings';
import {actionTrackEvent, openFund} from './moves';

function logPage(funds_customised: boolean) {
  const {selectedOffering, intent} = getState().withdrawMf;
  withdrawEvents.onLoad.customiseFundsPV({
    ...planProperties(selectedOffering),
    transact_intent: intent.toLowerCase(),
    funds_customised,
  });
}

/** Tells when the cart has more funds or fewer than were recommended. */
function logCartSize() {
  const {customiseWithdrawFundSplit: cart, recommendedWithdrawJson, withdrawalFlow} = getState().withdrawMf;
  if (!cart || withdrawalFlow === MF_WITHDRAWAL_FLOW.DIY) return;
  const more = cart.length - (recommendedWithdrawJson?.withdraw_splits.length ?? 0);
  if (more) actionTrackEvent(more > 0 ? 'add fund' : 'delete fund');
}

function gotoWithdrawalFactsheet(entry: WithdrawCartEntry) {
  const holding = getState().withdrawMf.withdrawFundsList?.find(one => keyOf(one) === keyOf(entry));
  if (holding) openFund(holding);
}

/** The cart: what is taken from each fund, to be changed, added to and confirmed. */
export function CustomiseFund() {
  const dispatch = useAppDispatch();
  const cart = useAppSelector(state => state.withdrawMf.customiseWithdrawFundSplit) ?? [];
  const total = useAppSelector(state => state.withdrawMf.totalWithdrawSplitAmount);
  const [edited, setEdited] = useState<WithdrawCartEntry>();
  const [isCustomised, setCustomised] = useState(false);
  const [openSummary, isOpening] = useOpenSummary();

  useOnMount(() => {
    logPage(false);
    logCartSize();
  });

  function changeCart(change: (entries: WithdrawCartEntry[]) => WithdrawCartEntry[]) {
    // Changes the cart as it is now, which may differ from when the swipe began.
    dispatch(withdrawActions.updateFundCart(change(getState().withdrawMf.customiseWithdrawFundSplit ?? [])));
    logCartSize();
  }

  function handleWithdrawFundCardDeletion(removed: WithdrawCartEntry) {
    if (!isCustomised) logPage(true);
    setCustomised(true);
    changeCart(entries => entries.filter(entry => !isSelectedFundExistsInCart(entry, removed)));
  }

  function onChangeInvestValue(fund: WithdrawCartEntry, choice: AmountChoice) {
    setEdited(undefined);
    changeCart(entries =>
      entries.map(entry => (isSelectedFundExistsInCart(entry, fund) ? {...entry, ...choice} : entry)),
    );
  }

  function handleDiyAction() {
    dispatch(withdrawActions.setFilterApplied(false));
    dispatch(withdrawActions.setStep(MF_WITHDRAWAL_STEPS.SEARCH_FUND));
  }

  return (
    <SContainerView notchAreabackground={baseColors.bg}>
      <KvDividerHorizontal dividerColor={baseColors.gray_300} />
      <ScrollView tabIndex={0} contentContainerStyle={[a.px12, a.pb16]}>
        <View style={[a.px8, a.pt20, a.pb16]}>
          <KvSize14Weight440 color={TypographyColors.weak}>
            {`${cart.length} ${pluralizeWord('Mutual Fund', cart.length)}`}
          </KvSize14Weight440>
        </View>
        <DisplayFundCards
          withdrawFunds={cart}
          onClickOnFund={setEdited}
          gotoWithdrawalFactsheet={gotoWithdrawalFactsheet}
          onRemove={handleWithdrawFundCardDeletion}
        />
      </ScrollView>
      <View style={a.px12}>
        <KvFooterButton
          alignment="column"
          buttonActions={[
            {
              label: 'Add funds to withdraw from',
              testID: 'button-add-withdrawable-funds',
              variant: 'tertiary',
              onPress: handleDiyAction,
            },
            {
              label: `Withdraw ${rupees(total)}`,
              testID: 'button-withdraw-confirmation',
              disabled: !total || cart.length === 0,
              isLoading: isOpening,
              onPress: () => openSummary(linesOf(cart), total),
            },
          ]}
        />
      </View>
      <KvBottomSheet open={!!edited} onDismiss={() => setEdited(undefined)}>
        {edited && (
          <CustomiseAmountScreen
            fund={edited}
            onChangeInvestValue={choice => onChangeInvestValue(edited, choice)}
            gotoWithdrawalFactsheet={gotoWithdrawalFactsheet}
            actionTrackEvent={actionTrackEvent}
          />
        )}
      </KvBottomSheet>
    </SContainerView>
  );
}
