import {useRef, useState} from 'react';
import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {FactSheetIcon} from '#/components/icons/FactSheetIcon';
import {PlanGoals} from '#/components/icons/PlanGoals';
import {CollapsibleComponent} from '#/components/primary/vantile/accordions/CollapsibleComponent';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {type ButtonAction, KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {BaseStackCard} from '#/components/primary/vantile/cards/BaseStackCard';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {withdrawStyles} from '#/components/primary/vantile/withdrawStyles';
import {WITHDRAW_INTENT_TYPE} from '#/domain/accountConstants';
import {FundLogo} from '#/features/funds/components/FundLogo';
import {diyActions} from '#/features/funds/diySlice';
import {showMFFactsheet} from '#/features/funds/factsheet';
import {OfferingDescription} from '#/features/offerings/descriptions';
import {useOnMount} from '#/state/hooks';
import {getState, useAppDispatch, useAppSelector, useRead} from '#/state/store';
import {rupees} from '../amounts';
import {isSelectedFundExistsInCart} from '../cart';
import {MF_WITHDRAWAL_STEPS} from '../constants';
import {withdrawEvents} from '../events';
import type {HeldScheme, WithdrawHolding, WithdrawOffering} from '../records';
import {withdrawActions} from '../slice';
import {isTransfer} from '../switchRules';
import {useWizardParams} from '../wizard/useWizardParams';
import {type AmountChoice, CustomiseAmountScreen} from './CustomiseAmountScreen';
import {historyOf, holdingFacts} from './holdingFacts';
import {cartEntryOf, isPassingThrough, switchLegOf} from './holdings';
import {KvDotSeparator} from './KvDotSeparator';
import {actionTrackEvent} from './moves';

const {WITHDRAW, SWP} = WITHDRAW_INTENT_TYPE;

/** Opened for one fund, its page is seen for a moment before the sheet covers it. */
const SHEET_DELAY = 1000;

/** What the investor holds in one fund, and the way to take money from it. */
export function FundFactSheet() {
  const holding = useAppSelector(state => state.withdrawMf.selectedFund);
  return holding && <HoldingPage holding={holding} />;
}

function HoldingPage({holding}: {holding: WithdrawHolding}) {
  const dispatch = useAppDispatch();
  const {isFromFundDetailsPage} = useWizardParams();
  const intent = useAppSelector(state => state.withdrawMf.intent);
  const plan = useAppSelector(state => state.withdrawMf.selectedOffering);
  const inCart = useAppSelector(state =>
    state.withdrawMf.customiseWithdrawFundSplit?.find(entry => isSelectedFundExistsInCart(entry, holding)),
  );
  const history = useRead(() => historyOf(getState(), holding));
  const [isSheetOpen, setSheetOpen] = useState(false);
  const name = useRef<View>(null);
  const fund = {...cartEntryOf(holding), amount: inCart?.amount ?? 0, withdraw_by: inCart?.withdraw_by ?? ''};

  function handleWithdrawFund() {
    if (isTransfer(intent)) {
      // A second press in the same frame would open a second pair.
      if (getState().withdrawMf.withdrawStep !== MF_WITHDRAWAL_STEPS.FUND_FACTSHEET) return;
      dispatch(withdrawActions.addFundToCartForSwitchOrStp({withdrawal: switchLegOf(holding)}));
      dispatch(withdrawActions.setStep(MF_WITHDRAWAL_STEPS.WITHDRAW_CUSTOMISE_SWITCH));
    } else {
      withdrawEvents.onLoad.fundDetailsPv({transact_intent: intent.toLowerCase()});
      setSheetOpen(true);
    }
  }

  function onChangeInvestValue(choice: AmountChoice) {
    dispatch(
      withdrawActions.updatedCustomisedFundsList({
        newSelectedFund: holding,
        newfundSplit: {...fund, ...choice},
      }),
    );
    const hasOthers = (getState().withdrawMf.customiseWithdrawFundSplit?.length ?? 0) > 1;
    if (intent === SWP && !inCart && hasOthers) actionTrackEvent('add fund');
    dispatch(withdrawActions.setStep(MF_WITHDRAWAL_STEPS.WITHDRAW_CUSTOMISE));
  }

  useOnMount(() => {
    const wizard = getState().withdrawMf;
    const leadsOn =
      isFromFundDetailsPage &&
      intent !== WITHDRAW &&
      !wizard.customiseWithdrawFundSplitForSwitchOrStp?.length;
    if (!leadsOn || !isPassingThrough(wizard, isFromFundDetailsPage))
      withdrawEvents.onLoad.investedFundFactsheetPV();
    if (leadsOn) handleWithdrawFund();
    else if (isFromFundDetailsPage && intent === WITHDRAW && !wizard.customiseWithdrawFundSplit?.length) {
      const timer = setTimeout(handleWithdrawFund, SHEET_DELAY);
      return () => clearTimeout(timer);
    }
  });

  function seeFactsheet() {
    dispatch(diyActions.invalidate());
    showMFFactsheet({fundCode: String(holding.fund_scheme.id)});
  }

  const buttons: ButtonAction[] = inCart
    ? [
        {
          label: `Withdrawing\n${rupees(inCart.amount)}`,
          testID: 'withdraw-cart-amount',
          variant: 'tertiary',
          disabled: true,
        },
        {label: 'Edit Amount', testID: 'button-edit-withdraw-amount', onPress: handleWithdrawFund},
      ]
    : [
        {
          label: isTransfer(intent) ? 'Switch from this Fund' : 'Withdraw from this Fund',
          testID: 'button-withdraw-fund',
          onPress: handleWithdrawFund,
        },
      ];

  return (
    <AppLayout
      title={holding.fund_scheme.name}
      isBrookling
      hideScreenTitle
      titleContainerRef={name}
      titleContainerOffsetFromBottom={32}
      headerBackgroundColor={baseColors.white}
      footerSection={<KvFooterButton buttonActions={buttons} />}
    >
      <View style={[withdrawStyles.headingContainer, a.edgeToEdge, a.px20, a.pt12, a.pb20, a.mb16, a.gap16]}>
        <View ref={name} collapsable={false}>
          <SchemeHeading scheme={holding.fund_scheme} />
        </View>
        {plan && <PlanLine plan={plan} />}
      </View>
      <View style={[withdrawStyles.cardContainer, a.overflowHidden]}>
        <View style={[a.pa16, a.gap8]}>
          <KvSize15Weight440 color={TypographyColors.weak}>Withdrawable Amount</KvSize15Weight440>
          <KvSize25Weight600 isParagraph>{rupees(holding.net_current_value)}</KvSize25Weight600>
          <KvSize14Weight440 color={TypographyColors.weak}>{`In ${plan?.title ?? ''}`}</KvSize14Weight440>
        </View>
        <KvDividerHorizontal />
        <CollapsibleComponent collapsibleOptions={holdingFacts(holding, history)} />
      </View>
      <BaseStackCard
        item={{
          text: 'See Factsheet',
          startIcon: <FactSheetIcon width={24} height={24} />,
          endIcon: <ChevronRight />,
        }}
        onClick={seeFactsheet}
      />
      <KvBottomSheet open={isSheetOpen} onDismiss={() => setSheetOpen(false)}>
        <CustomiseAmountScreen fund={fund} onChangeInvestValue={onChangeInvestValue} isCardClickDisabled />
      </KvBottomSheet>
    </AppLayout>
  );
}

const SchemeHeading = ({scheme}: {scheme: HeldScheme}) => (
  <View style={a.gap8}>
    <View style={[a.flexRow, a.gap16]}>
      <View accessible role="heading" style={a.flexOne}>
        <KvSize25Weight600 isParagraph>{scheme.name}</KvSize25Weight600>
      </View>
      <View style={withdrawStyles.fundFactsheetImageContainer}>
        <FundLogo uri={scheme.logo_url} />
      </View>
    </View>
    <View style={a.flexRowVerticalCenter}>
      <KvSize15Weight440 color={TypographyColors.weak}>{scheme.asset_class?.name}</KvSize15Weight440>
      <KvDotSeparator />
      <KvSize15Weight440 color={TypographyColors.weak}>{scheme.sub_asset_class?.name}</KvSize15Weight440>
    </View>
  </View>
);

function PlanLine({plan}: {plan: WithdrawOffering}) {
  const Icon = plan.template?.meta?.is_goal ? PlanGoals : OfferingDescription[plan.template_code ?? '']?.icon;
  return (
    <View style={[a.flexRowVerticalCenter, a.gap8]}>
      {!!plan.template_code && Icon && <Icon width={16} height={16} />}
      <KvSize14Weight440 color={TypographyColors.base}>{`Invested in ${plan.title ?? ''}`}</KvSize14Weight440>
    </View>
  );
}
