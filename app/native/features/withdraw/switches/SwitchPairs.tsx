import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {type ButtonAction, KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {useNextTitle} from '#/components/primary/vantile/layout/useNextTitle';
import {WITHDRAW_INTENT_TYPE} from '#/domain/accountConstants';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {MF_WITHDRAWAL_STEPS} from '../constants';
import {withdrawActions} from '../slice';
import {getTotalSwitchAmount, isAllSwitchAmountIsSet, isAllSwitchSetIsValid} from '../switchCart';
import {useOpenSummary} from '../wizard/useOpenSummary';
import {useWizardParams} from '../wizard/useWizardParams';
import {askToDiscard} from './askToDiscard';
import {FundSwitchingCard} from './FundSwitchingCard';
import {linesOfPairs, objectionToPair} from './pairs';
import {useSectionHeader} from './useSectionHeader';

/** The funds that a switch or an STP leaves, each with the one that it goes into. */
export function SwitchPairs({title, onShowDuration}: {title: string; onShowDuration: () => void}) {
  const dispatch = useAppDispatch();
  const navigation = useStackNavigation();
  const {intent, isFromFundDetailsPage} = useWizardParams();
  const {
    customiseWithdrawFundSplitForSwitchOrStp: pairs,
    switchOrStpFundsCount: cardCount,
    switchAllUnits,
    numberOfFunds,
  } = useAppSelector(state => state.withdrawMf);
  const isObjected = useAppSelector(
    ({withdrawMf}) => !!pairs?.some(pair => objectionToPair(pair, withdrawMf)),
  );
  const [getTaxDetails] = useOpenSummary({waitsForTax: false});
  const isSwitch = intent === WITHDRAW_INTENT_TYPE.SWITCH;
  const pairCount = pairs?.length ?? 0;
  const lines = linesOfPairs(pairs, switchAllUnits);

  useOnMount(() => {
    if (isFromFundDetailsPage && !pairCount)
      dispatch(withdrawActions.setStep(MF_WITHDRAWAL_STEPS.SEARCH_FUND));
  });

  function navigateBackFromCustomSwitch() {
    dispatch(withdrawActions.resetSwitchDetails());
    if (isSwitch && isFromFundDetailsPage) navigation.goBack();
    else dispatch(withdrawActions.goBack());
  }

  function handleBackClick() {
    if (pairs?.[0]?.withdrawal) askToDiscard('go back', navigateBackFromCustomSwitch);
    else if (isFromFundDetailsPage) navigation.goBack();
    else if (isSwitch) dispatch(withdrawActions.goBack());
    else onShowDuration();
  }
  const headerOptions = useSectionHeader(title, handleBackClick);
  useNextTitle(title);

  const buttons: ButtonAction[] = [
    {
      label: 'Continue',
      testID: 'button-select-product-account',
      disabled: !lines.length || !isAllSwitchAmountIsSet(pairs) || isObjected,
      onPress: () => getTaxDetails(lines, getTotalSwitchAmount(pairs)),
    },
    {
      label: `Add ${title}`,
      testID: 'button-add-product-account',
      variant: 'tertiary',
      hide: pairCount >= numberOfFunds,
      disabled: !isAllSwitchSetIsValid(pairs, cardCount),
      onPress: () => dispatch(withdrawActions.setSwitchOrStpFundsCount(cardCount + 1)),
    },
  ];
  return (
    <AppLayout
      screenHeading={cardCount === 1 && !pairCount ? 'New switch' : `${cardCount} switch`}
      customNavigationOptions={headerOptions}
      contentContainerStyle={atomicStyles.gap16}
      footerSection={<KvFooterButton alignment="column" buttonActions={buttons} />}
    >
      {Array.from({length: cardCount}, (_, index) => (
        <FundSwitchingCard key={index} index={index} />
      ))}
    </AppLayout>
  );
}
