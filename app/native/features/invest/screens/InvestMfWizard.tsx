import {useIsFocused} from '@react-navigation/native';
import {type ComponentType, useEffect, useEffectEvent, useRef, useState} from 'react';
import {FailedLoad} from '#/components/FailedLoad';
import {useLoader} from '#/components/overlay/useLoader';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {useStepBack} from '#/components/useStepBack';
import {MF_INVESTMENT_STEPS} from '#/domain/investConstants';
import {useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {useAppSelector} from '#/state/store';
import {readWizardParams} from '../routeParams';
import {CompleteInvestmentDetails} from '../steps/CompleteInvestmentDetails';
import {CustomiseFund} from '../steps/CustomiseFund';
import {InvestmentIntent} from '../steps/InvestmentIntent';
import {ProductFundSplit} from '../steps/ProductFundSplit';
import {makeMoves, nextMove} from '../wizard/moves';
import {checkSelectedAllocation, followParams, isAnotherInvestment, openWizard} from '../wizard/opening';
import {useNewDay} from '../wizard/useNewDay';

type Props = ScreenProps<'invest_mf'>;

/** One investment of one member into one plan: amount, funds and dates. */
export function InvestMfWizard(props: Props) {
  const [attempt, setAttempt] = useState(0);
  return <Investment key={attempt} {...props} onBeginAnew={() => setAttempt(attempt + 1)} />;
}

function Investment({navigation, route: {params}, onBeginAnew}: Props & {onBeginAnew: () => void}) {
  // Until this investment has been opened, the store holds the one before.
  const [id, setId] = useState<number>();
  const isOwn = useAppSelector(state => id !== undefined && state.investMf.wizard.id === id);
  const isFocused = useIsFocused();
  const followed = useRef(params);
  const renewDates = useNewDay();

  useOnMount(() => {
    const showing = openWizard(readWizardParams(params));
    if (showing) setId(showing.id);
    else navigation.reset({index: 0, routes: [{name: 'home'}]});
    return showing?.close;
  });

  // While it lay under other screens, one of them may have emptied the store, or may now ask for another investment.
  const resume = useEffectEvent(() => {
    if (id === undefined || !navigation.isFocused()) return;
    if (!isOwn) return onBeginAnew();
    renewDates();
    if (followed.current === params) return;
    followed.current = params;
    const given = readWizardParams(params);
    if (isAnotherInvestment(given)) onBeginAnew();
    else followParams(given);
  });
  useEffect(() => resume(), [params, isOwn, isFocused]);

  return isOwn ? <CurrentStep isFocused={isFocused} /> : null;
}

const STEP_VIEWS: Record<string, ComponentType | undefined> = {
  [MF_INVESTMENT_STEPS.INVESTMENT_DETAILS]: InvestmentIntent,
  [MF_INVESTMENT_STEPS.PRODUCT_FUND_SPLIT]: ProductFundSplit,
  [MF_INVESTMENT_STEPS.CUSTOMISE_FUNDS]: CustomiseFund,
  [MF_INVESTMENT_STEPS.COMPLETE_INVESTMENT_DETAILS]: CompleteInvestmentDetails,
};

function CurrentStep({isFocused}: {isFocused: boolean}) {
  const step = useAppSelector(state => state.investMf.investStep);
  const move = useAppSelector(nextMove);
  const hasStrategyFailed = useAppSelector(state => state.investMf.wizard.hasStrategyFailed);
  const isWaiting = useAppSelector(
    ({investMf: {isLoading, wizard}}) => isLoading || !(wizard.isStrategyKnown || wizard.hasStrategyFailed),
  );
  useLoader(isFocused && (isWaiting || !!move));
  useEffect(() => {
    if (move && isFocused) makeMoves();
  }, [move, isFocused]);

  const Step = hasStrategyFailed ? NoStrategy : STEP_VIEWS[step];
  return Step ? <Step /> : null;
}

function NoStrategy() {
  useStepBack();
  return (
    <AppLayout title="Invest" contentContainerStyle={atomicStyles.pt20}>
      <FailedLoad what="your growth strategy" onRetry={checkSelectedAllocation} />
    </AppLayout>
  );
}
