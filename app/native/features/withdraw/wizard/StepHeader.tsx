import {useLayoutEffect} from 'react';
import {header} from '#/components/header';
import {noTitle} from '#/components/primary/vantile/layout/headerTitles';
import {KvHeader} from '#/components/primary/vantile/layout/KvHeader';
import {useNextTitle} from '#/components/primary/vantile/layout/useNextTitle';
import {WITHDRAW_INTENT_TYPE} from '#/domain/accountConstants';
import {useStackNavigation} from '#/state/hooks';
import {useAppSelector} from '#/state/store';
import {HeaderTitle} from '../components/HeaderTitle';
import {MF_WITHDRAWAL_FLOW, MF_WITHDRAWAL_STEPS, type WithdrawStep} from '../constants';
import {getTimeUnitForFrequencyDescription} from '../switchRules';
import {useWizardBackNavigation} from './useWizardBackNavigation';

const WITH_HELP: WithdrawStep[] = [
  MF_WITHDRAWAL_STEPS.SELECT_INVESTOR,
  MF_WITHDRAWAL_STEPS.SELECT_PLAN,
  MF_WITHDRAWAL_STEPS.WITHDRAW_CUSTOMISE,
  MF_WITHDRAWAL_STEPS.SEARCH_FUND,
];
const ON_WHITE: WithdrawStep[] = [
  MF_WITHDRAWAL_STEPS.WITHDRAW_FUND_SPLIT,
  MF_WITHDRAWAL_STEPS.FUND_FACTSHEET,
];

/** Sets the whole header, so that nothing stays of the step before. Drawn before its step, which may add to it. */
export function StepHeader({step, isPlacing}: {step: WithdrawStep; isPlacing: boolean}) {
  const navigation = useStackNavigation();
  useLayoutEffect(() => {
    navigation.setOptions(
      header({
        right: WITH_HELP.includes(step) ? 'help' : 'none',
        headerTitle: step === MF_WITHDRAWAL_STEPS.WITHDRAW_CUSTOMISE ? () => <CustomiseTitle /> : noTitle,
        headerBackground: ON_WHITE.includes(step) ? () => <KvHeader /> : undefined,
        headerStyle: undefined,
      }),
    );
  }, [navigation, step]);
  useWizardBackNavigation(step, isPlacing);
  return null;
}

function CustomiseTitle() {
  const {intent, withdrawalFlow, selectedOffering, switchDetails} = useAppSelector(state => state.withdrawMf);
  const {installments, frequency} = switchDetails;
  const [heading, subTitle = ''] =
    intent === WITHDRAW_INTENT_TYPE.SWP
      ? [intent, getTimeUnitForFrequencyDescription(installments, frequency)]
      : [withdrawalFlow === MF_WITHDRAWAL_FLOW.DIY ? 'Withdraw' : 'Customise', selectedOffering?.title];
  useNextTitle(`${heading} ${subTitle}`);
  return <HeaderTitle heading={heading} subTitle={subTitle} />;
}
