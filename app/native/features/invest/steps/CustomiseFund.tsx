import {useEffect, useEffectEvent, useLayoutEffect, useState} from 'react';
import {Image, View} from 'react-native';
import {AssetAllocationOptimised} from '#/components/icons/AssetAllocationOptimised';
import {ChevronLeft} from '#/components/icons/ChevronLeft';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {SwitchCard} from '#/components/primary/vantile/choices/SwitchCard';
import {FieldHeading} from '#/components/primary/vantile/inputs/FieldHeading';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {Divider} from '#/components/primary/vantile/layout/Divider';
import {useNextTitle} from '#/components/primary/vantile/layout/useNextTitle';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {useSuccessToast} from '#/components/primary/vantile/sheets/useSuccessToast';
import {
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useStepBack} from '#/components/useStepBack';
import {currencyFormatter} from '#/domain/amounts';
import type {FundEntry} from '#/domain/instructionForm';
import {CUSTOMISE_ACTIONS, INVEST, INVEST_FLOWS, MF_INVESTMENT_STEPS} from '#/domain/investConstants';
import {pluralizeWord} from '#/domain/utilities';
import {userActions} from '#/features/portfolio/user/userSlice';
import {setAmplitudeUserProps} from '#/services/analytics/productAnalytics';
import {IS_PRODUCTION} from '#/services/config';
import {useRemoteValue} from '#/services/remoteConfig';
import {useStackNavigation} from '#/state/hooks';
import {dispatch, getState, useAppSelector} from '#/state/store';
import {InvestedFund, openFactsheet} from '../components/InvestedFund';
import {InvestmentModal} from '../components/InvestmentModal';
import {ABOVE_FOOTER} from '../components/toasts';
import {getFundAmountError} from '../formChecks';
import {investActions} from '../investMfSlice';
import {wizardEvents} from '../wizard/events';
import {
  handleInvestFund,
  handleRebalanceFundsAmount,
  setFundAmount,
  setNextStep,
  updateInstructionDraft,
} from '../wizard/moves';
import {AUTO_REBALANCE} from '../wizard/opening';
import {hasOwnSelection, useForm, useWizardParams, useWizardPlan} from '../wizard/selectors';
import {isModification} from '../wizard/whatNext';

type Navigation = ReturnType<typeof useStackNavigation>;

const {remember} = investActions;

/** The screens on the way to a fund of one's own choice: plans, investor, catalogue and the wizard. */
const SCREENS_OF_OWN_CHOICE = 4;
const NOTICE_DELAY = 1000;

/** The investor's own selection: amounts are changed, funds swiped away and added. */
export function CustomiseFund() {
  const navigation = useStackNavigation();
  const showSuccess = useSuccessToast();
  const form = useForm();
  const plan = useWizardPlan();
  const params = useWizardParams();
  const isInvestDiy = useAppSelector(state => state.investMf.isInvestDiy);
  const isGoalCreation = useAppSelector(state => state.investMf.isGoalCreation);
  const isCustomised = useAppSelector(state => hasOwnSelection(state.investMf));
  const isRebalanceEnabled = useAppSelector(state => state.investMf.wizard.isRebalanceEnabled);
  const offersRebalance = !!useRemoteValue(AUTO_REBALANCE, 'boolean') || !IS_PRODUCTION;
  const [edited, setEdited] = useState<FundEntry>();
  const funds = form?.customFundSelection;

  useStepBack({onBack: () => saveChanges(navigation)});
  useLayoutEffect(() => {
    navigation.setOptions({headerLeft: () => <Back onPress={() => saveChanges(navigation)} />});
    return () => navigation.setOptions({headerRight: () => null});
  }, [navigation]);
  useEffect(() => {
    setAmplitudeUserProps({exp_fund_split_amount_recalculation: offersRebalance});
  }, [offersRebalance]);
  useSelectionReports(funds, form?.funds.length ?? 0);
  if (!form || !funds) return null;

  function rebalance(typedId?: number) {
    if (handleRebalanceFundsAmount(typedId)) showSuccess('Fund amounts balanced', ABOVE_FOOTER);
  }

  function toggleRebalance(isOn: boolean) {
    dispatch(remember({isRebalanceEnabled: isOn}));
    wizardEvents.rebalanceToggled(isOn);
    rebalance();
  }

  function remove({id}: FundEntry) {
    dispatch(investActions.customiseDeleteFund({deleteId: id}));
    dispatch(remember({isFundRemoved: true}));
    rebalance();
  }

  function edit(fund: FundEntry) {
    setEdited(fund);
    wizardEvents.fundAmountShown();
  }

  // An investor who sets amounts by hand wants another total: it is no longer brought back to the recommended one.
  function onFundAmountChange() {
    const {wizard} = getState().investMf;
    if (wizard.isFundRemoved || !wizard.isRebalanceEnabled) return;
    dispatch(remember({isRebalanceEnabled: false}));
    setTimeout(() => showSuccess('Auto rebalance is disabled.', ABOVE_FOOTER), NOTICE_DELAY);
  }

  function confirm(amount: number, fund: FundEntry) {
    setFundAmount(fund, amount);
    setEdited(undefined);
    rebalance(fund.id);
  }

  const planName = plan?.template?.name ?? '';
  const footer = (
    <KvFooterButton
      alignment="column"
      buttonActions={[
        {
          label: 'Add Funds',
          testID: 'add-fund',
          variant: 'tertiary',
          hide: isGoalCreation,
          onPress: () => handleOnAddFunds(navigation),
        },
        {
          label: `Invest ₹ ${currencyFormatter(form.amount)}`,
          testID: 'invest-fund',
          disabled: !funds.length || form.amount < 1,
          onPress: handleInvestFund,
        },
      ]}
    />
  );

  return (
    <AppLayout
      hideScreenTitle
      customNavigationOptions={{
        headerTitle: () => <Title title={isInvestDiy ? 'Invest' : 'Customise'} plan={plan?.title} />,
        headerRight: () => isCustomised && !isInvestDiy && <Reset />,
      }}
      stickyElement={<Divider />}
      contentContainerStyle={[atomicStyles.pt16, atomicStyles.gap24]}
      footerSection={footer}
    >
      {offersRebalance && !isInvestDiy && !isModification(params) && (
        <SwitchCard
          testID="switch-auto-rebalance-sip"
          icon={<AssetAllocationOptimised />}
          label="Maintain original amount"
          description="Keeps your original amount unchanged by adjusting it across remaining funds when one is removed."
          enabled={isRebalanceEnabled}
          onToggle={toggleRebalance}
        />
      )}
      {funds.length > 0 && (
        <View>
          <FieldHeading>{`${funds.length} ${pluralizeWord('Mutual Fund', funds.length)}`}</FieldHeading>
          <View style={atomicStyles.gap8}>
            {funds.map((fund, place) => (
              <InvestedFund
                key={fund.id}
                id={fund.id}
                testID="selected-fund"
                fund={fund}
                logoSize={30}
                isSwipeEnabled
                showAnimation={place === 0}
                onCardRightSwipe={() => remove(fund)}
                onLogoClick={() => openFactsheet(fund)}
                onPrimaryClick={() => openFactsheet(fund)}
                value={
                  <KvPressable
                    role="button"
                    testID={`test-get-value-of-${fund.id}`}
                    hitSlop={14}
                    onPress={() => edit(fund)}
                  >
                    <KvSize15Weight520 textDecorationLine="underline">
                      <SAmount>{fund.amount}</SAmount>
                    </KvSize15Weight520>
                  </KvPressable>
                }
              />
            ))}
          </View>
        </View>
      )}
      {funds.length <= 1 && !isGoalCreation && <AddMore planName={planName} />}
      <InvestmentModal
        fund={edited}
        subHeading={`For ${planName}`}
        errorOf={(amount, fund) => getFundAmountError(form, fund, amount)}
        onAmountChange={onFundAmountChange}
        onCTAClick={confirm}
        onDismiss={() => setEdited(undefined)}
      />
    </AppLayout>
  );
}

/** The catalogue changes the selection too, so the draft and analytics follow the selection itself. */
function useSelectionReports(funds: FundEntry[] | undefined, countBefore: number) {
  useEffect(() => {
    const {investMf} = getState();
    if (funds && (hasOwnSelection(investMf) || investMf.isResetClicked)) updateInstructionDraft();
  }, [funds]);

  const report = useEffectEvent((count: number) => {
    if (!count) return;
    wizardEvents.selectionShown();
    if (count !== countBefore)
      wizardEvents.selectionChanged(
        count > countBefore ? CUSTOMISE_ACTIONS.ADD_FUND : CUSTOMISE_ACTIONS.DELETE_FUND,
      );
  });
  const count = funds?.length ?? 0;
  useEffect(() => report(count), [count]);
}

function handleOnAddFunds(navigation: Navigation) {
  const {routeParams, fundType} = getState().investMf;
  dispatch(remember({isFundRemoved: false}));
  dispatch(investActions.setDiyFlowOfferingSelected(true));
  dispatch(investActions.setIsInvestDiy(false));
  const params = {
    ...routeParams,
    offeringCode: fundType,
    isModifyFlow: isModification(routeParams),
    source: INVEST,
    step: '',
    shouldRefreshFundSplit: false,
  };
  if (navigation.isFocused()) navigation.push('add_fund', params);
}

const ask = (title: string, message: string, handleAccept: () => void) =>
  KvAlert({title, message, rejectText: 'No', acceptText: 'Yes', handleAccept});

function saveChanges(navigation: Navigation) {
  const {investMf} = getState();
  if (!hasOwnSelection(investMf) || investMf.routeParams.isKvAppSession)
    return backToPreviousPage(navigation);
  ask(
    'Do you want to go to original fund selection?',
    'Resetting will bring back the recommended funds for you.',
    () => backToPreviousPage(navigation),
  );
}

function backToPreviousPage(navigation: Navigation) {
  const {isInvestDiy, routeParams} = getState().investMf;
  if (isModification(routeParams)) return navigation.goBack();
  if (isInvestDiy || routeParams.from === INVEST_FLOWS.INVESTMENT_SUMMARY) {
    navigation.pop(SCREENS_OF_OWN_CHOICE);
    dispatch(userActions.invalidateCurrentInvestor());
    dispatch(investActions.invalidate());
    return;
  }
  dispatch(investActions.resetCustomFundSplit());
  setNextStep(MF_INVESTMENT_STEPS.PRODUCT_FUND_SPLIT);
}

const askToReset = () =>
  ask(
    'Do you want to reset funds?',
    'Resetting will bring back the recommended funds and growth strategy for you.',
    () => {
      dispatch(investActions.resetSplitFund());
      dispatch(remember({isFundRemoved: false}));
    },
  );

const Back = ({onPress}: {onPress: () => void}) => (
  <KvPressable
    role="button"
    aria-label="Back"
    testID="test-customise-header-left"
    style={atomicStyles.pa20}
    onPress={onPress}
  >
    <ChevronLeft />
  </KvPressable>
);

function Title({title, plan = ''}: {title: string; plan?: string}) {
  useNextTitle(`${title} ${plan}`);
  return (
    <View accessible role="heading" style={[atomicStyles.alignItemsCenter, atomicStyles.gap4]}>
      <KvSize16Weight520 keepsSize>{title}</KvSize16Weight520>
      <KvSize14Weight440 keepsSize color={TypographyColors.weak} truncate={1}>
        {plan}
      </KvSize14Weight440>
    </View>
  );
}

const Reset = () => (
  <KvPressable role="button" style={atomicStyles.pa20} onPress={askToReset}>
    <KvSize15Weight520 keepsSize color={TypographyColors.primary}>
      Reset
    </KvSize15Weight520>
  </KvPressable>
);

const AddMore = ({planName}: {planName: string}) => (
  <View style={[atomicStyles.alignCenter, atomicStyles.gap8, atomicStyles.px20]}>
    <Image source={imageAssets.addMoreFunds} resizeMode="contain" style={{width: 140, height: 140}} />
    <KvSize16Weight520 isParagraph textAlign="center">
      Add more {planName} funds
    </KvSize16Weight520>
    <KvSize15Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
      You can add more funds to invest at once
    </KvSize15Weight440>
  </View>
);
