import {StackActions} from '@react-navigation/native';
import {useState} from 'react';
import {FailedLoad} from '#/components/FailedLoad';
import {Loader} from '#/components/overlay/Loader';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {capitalizeWords} from '#/components/primary/vantile/helpers';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {INVEST, WITHDRAW_INTENT_TYPE} from '#/domain/accountConstants';
import {INVEST_FLOWS} from '#/domain/investConstants';
import {isSameData} from '#/domain/utilities';
import {InvestorRow} from '#/features/offerings/components/InvestorRow';
import {getNextRoutes} from '#/features/offerings/nextRoutes';
import {userActions} from '#/features/portfolio/user/userSlice';
import {logPlotlineEvent} from '#/services/analytics/widgets';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';
import {ChoiceReason} from '../components/ChoiceReason';
import {NoInvestments} from '../components/NoInvestments';
import {MF_WITHDRAWAL_STEPS} from '../constants';
import {withdrawEvents} from '../events';
import {callTransactionWithdrawConsolidated, withdrawActions} from '../slice';
import {getInvestorChoices, getOfferingSubTitle, type InvestorChoice} from '../wizard/choices';
import {usePreselection} from '../wizard/usePreselection';
import {useWizardParams} from '../wizard/useWizardParams';

/** Asks whose funds are to be sold. */
export function SelectProductAccount({title}: {title: string}) {
  const dispatch = useAppDispatch();
  const navigation = useStackNavigation();
  const {intent, isFromFundDetailsPage, product_account_id} = useWizardParams();
  const choices = useAppSelector(state => getInvestorChoices(state, intent), isSameData);
  const isLoading = useAppSelector(state => state.withdrawMf.isLoading);
  const areAmountsKnown = useAppSelector(state => !!state.withdrawMf.withdrawalAmountConsolidated);
  const [pickedKey, setPickedKey] = useState<string>();
  const selected = choices.find(({key, disabled}) => key === pickedKey && !disabled);

  function handleFooterAction({account}: InvestorChoice) {
    if (getState().withdrawMf.withdrawStep !== MF_WITHDRAWAL_STEPS.SELECT_INVESTOR) return;
    dispatch(userActions.setSelectedProductAccount({...account}));
    dispatch(withdrawActions.setChosenAccount(account));
    dispatch(withdrawActions.setStep(MF_WITHDRAWAL_STEPS.SELECT_PLAN));
  }

  // Without `flow` the list offers no plan to begin with.
  const navigateToInvest = () =>
    navigation.dispatch(
      StackActions.replace(getNextRoutes({}, INVEST), {
        intent: INVEST,
        flow: INVEST_FLOWS.INVEST,
        title: 'Invest',
      }),
    );

  const logPageView = () => withdrawEvents.onLoad.chooseInvestorPV({transact_intent: intent.toLowerCase()});
  useOnMount(() => {
    if (!isFromFundDetailsPage) logPageView();
    if (intent === WITHDRAW_INTENT_TYPE.WITHDRAW && !getState().user.isAdvisory)
      logPlotlineEvent('Withdraw Choose Account PV');
  });
  usePreselection({
    named: choices.find(({key}) => key === product_account_id),
    isReady: !isLoading,
    onChoose: handleFooterAction,
    onGiveUp: logPageView,
  });

  if (isFromFundDetailsPage || (isLoading && !areAmountsKnown)) return <Loader isLoaderShown />;
  // A failed call doesn't mean that nothing is held.
  if (!areAmountsKnown)
    return (
      <AppLayout screenHeading={title} title="Choose an investor" contentContainerStyle={atomicStyles.pt16}>
        <FailedLoad what="your investments" onRetry={() => dispatch(callTransactionWithdrawConsolidated())} />
      </AppLayout>
    );

  const options = choices.map(({key, member, amount, reason, isDivider, disabled}) => ({
    key,
    isDivider,
    disabled,
    subLabel: reason && <ChoiceReason>{reason}</ChoiceReason>,
    label: (
      <InvestorRow
        memberId={member.id}
        accountId={key}
        name={capitalizeWords(member.display_name)}
        picture={member.profile_image}
        nameTestID="text-select-product-account-name"
      >
        <KvSize15Weight440 color={TypographyColors.weak}>
          {getOfferingSubTitle(intent, amount)}
        </KvSize15Weight440>
      </InvestorRow>
    ),
  }));
  const button = options.length
    ? {
        label: 'Continue',
        testID: 'button-select-product-account',
        disabled: !selected,
        onPress: () => selected && handleFooterAction(selected),
      }
    : {label: 'Start Investing', testID: 'button-start-investing', onPress: navigateToInvest};
  return (
    <AppLayout
      screenHeading={title}
      title={options.length ? 'Choose an investor' : 'No investments found'}
      contentContainerStyle={options.length > 0 && atomicStyles.pt16}
      footerSection={<KvFooterButton alignment="column" buttonActions={[button]} />}
    >
      {options.length ? (
        <KvRadioGroup
          options={options}
          selectedOption={selected}
          onClickHandler={({key}) => setPickedKey(key)}
        />
      ) : (
        <NoInvestments />
      )}
    </AppLayout>
  );
}
