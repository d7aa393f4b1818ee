import {type ComponentType, Fragment, useState} from 'react';
import {useStore} from 'react-redux';
import {useLoader} from '#/components/overlay/useLoader';
import {RM_ACTION_TYPE} from '#/domain/accountConstants';
import {exchangeOf} from '#/domain/members';
import {RMActionModal} from '#/features/profile/components/RMActionModal';
import {useOnMount} from '#/state/hooks';
import {useAppSelector} from '#/state/store';
import {MF_WITHDRAWAL_STEPS, type WithdrawIntent, type WithdrawStep} from '../constants';
import {CustomiseFund} from '../ownFunds/CustomiseFund';
import {FundFactSheet} from '../ownFunds/FundFactSheet';
import {FundsSearchList} from '../ownFunds/FundsSearchList';
import {WithdrawAmount} from '../recommended/WithdrawAmount';
import {WithdrawFundSplit} from '../recommended/WithdrawFundSplit';
import {awaitsFundDetails} from '../slice';
import {OfferingList} from '../steps/OfferingList';
import {OrderPassword} from '../steps/OrderPassword';
import {SelectProductAccount} from '../steps/SelectProductAccount';
import {WithdrawSummary} from '../steps/WithdrawSummary';
import {SwitchOrStp} from '../switches/SwitchOrStp';
import {openWizard} from '../wizard/opening';
import {StepHeader} from '../wizard/StepHeader';
import type {StepProps} from '../wizard/stepProps';
import {WIZARD_TITLES} from '../wizard/titles';
import {usePlaceOrder} from '../wizard/usePlaceOrder';
import {useWizardAccount} from '../wizard/useWizardAccount';
import {useWizardParams} from '../wizard/useWizardParams';

const STEP_VIEWS: Partial<Record<WithdrawStep, ComponentType<StepProps>>> = {
  SELECT_INVESTOR: SelectProductAccount,
  SELECT_PLAN: OfferingList,
  WITHDRAW_AMOUNT: WithdrawAmount,
  WITHDRAW_FUND_SPLIT: WithdrawFundSplit,
  SEARCH_FUND: FundsSearchList,
  FUND_FACTSHEET: FundFactSheet,
  WITHDRAW_CUSTOMISE: CustomiseFund,
  WITHDRAW_CUSTOMISE_SWITCH: SwitchOrStp,
  WITHDRAW_SUMMARY: WithdrawSummary,
  OTP_SCREEN: OrderPassword,
};

/** Takes money out of funds or moves it between them, once or by a plan. */
export function WithdrawMfWizard() {
  const {intent, isFromFundDetailsPage, product_account_id, offering, fund_id, folio_number} =
    useWizardParams();
  // Screens above return here with the intent alone, and the wizard goes on. A link to another investment begins anew.
  const named = isFromFundDetailsPage ? [product_account_id, offering, fund_id, folio_number].join() : '';
  const [investment, setInvestment] = useState(named);
  if (named && named !== investment) setInvestment(named);
  return <Opening key={intent + investment} intent={intent} />;
}

function Opening({intent}: {intent: WithdrawIntent}) {
  const store = useStore();
  // Until the wizard is emptied, the store may hold the order before.
  const [isOpen, setOpen] = useState(false);
  useOnMount(() => {
    const close = openWizard(intent, store.subscribe);
    setOpen(true);
    return close;
  });
  return isOpen ? <CurrentStep intent={intent} /> : null;
}

function CurrentStep({intent}: {intent: WithdrawIntent}) {
  const step = useAppSelector(state => state.withdrawMf.withdrawStep) ?? MF_WITHDRAWAL_STEPS.SELECT_INVESTOR;
  const account = useWizardAccount();
  const {placeOrder, isPlacing, payload, dropPayload} = usePlaceOrder();
  const listWaits = useAppSelector(awaitsFundDetails) && step === MF_WITHDRAWAL_STEPS.SEARCH_FUND;
  useLoader(useAppSelector(state => state.withdrawMf.isLoading) || listWaits);

  const Step = STEP_VIEWS[step];
  return (
    <>
      <Fragment key={step}>
        {step !== MF_WITHDRAWAL_STEPS.WITHDRAW_CUSTOMISE_SWITCH && (
          <StepHeader step={step} isPlacing={isPlacing} />
        )}
        {Step && <Step title={WIZARD_TITLES[intent]} onContinue={placeOrder} isPlacing={isPlacing} />}
      </Fragment>
      <RMActionModal
        type={RM_ACTION_TYPE[`RM_${intent}`]}
        payload={payload}
        investorId={account?.member_id}
        isNSEorBSE={exchangeOf(account).isNSEorBSE}
        isRMActionModal={!!payload}
        setRMActionModal={dropPayload}
      />
    </>
  );
}
