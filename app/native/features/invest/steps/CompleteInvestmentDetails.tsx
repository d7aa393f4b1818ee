import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {AmountField} from '#/components/primary/vantile/inputs/AmountField';
import {FieldHeading} from '#/components/primary/vantile/inputs/FieldHeading';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';
import {useSuccessToast} from '#/components/primary/vantile/sheets/useSuccessToast';
import type {InvestmentInstructionForm} from '#/domain/instructionForm';
import {MF_INVESTMENT_STEPS} from '#/domain/investConstants';
import {getMemberDetailById} from '#/domain/members';
import {capitalizeWords} from '#/domain/utilities';
import {eventSurveyActions} from '#/features/engagement/survey/eventSurveySlice';
import {InvestorDropdown} from '#/features/offerings/components/InvestorDropdown';
import {NomineeRequiredModal} from '#/features/profile/components/NomineeRequiredModal';
import {isFeatureEnabled} from '#/services/switches';
import {useOnMount} from '#/state/hooks';
import {useAppDispatch, useAppSelector, useRead} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {BoostInvestment} from '../components/BoostInvestment';
import {LabelWithIcon} from '../components/LabelWithIcon';
import {OneTimeSettings} from '../components/OneTimeSettings';
import {PlanCard} from '../components/PlanCard';
import {SipSettings} from '../components/SipSettings';
import {ABOVE_FOOTER, useFailureToast} from '../components/toasts';
import {wizardEvents} from '../wizard/events';
import {confirmBoostInvestment, handleCustomise, setNextStep} from '../wizard/moves';
import {scheduleOf} from '../wizard/schedule';
import {useExchange, useForm, useWizardParams} from '../wizard/selectors';
import {usePayment} from '../wizard/usePayment';
import {useWizardBack} from '../wizard/useWizardBack';
import {isModification} from '../wizard/whatNext';

/** The last step: who invests what, and when the money moves. */
export function CompleteInvestmentDetails() {
  const form = useForm();
  useWizardBack();
  return form?.funds.length ? <Details form={form} /> : null;
}

function Details({form}: {form: InvestmentInstructionForm}) {
  const dispatch = useAppDispatch();
  const showSuccess = useSuccessToast();
  const showFailure = useFailureToast();
  const params = useWizardParams();
  const choice = useAppSelector(state => state.investMf.wizard);
  const isAmountBoosted = useAppSelector(state => state.investMf.isAmountBoosted);
  const member = useAppSelector(state => getMemberDetailById(state, params.investorId));
  const {isNSEorBSE} = useExchange();
  const canSchedule = useRead(() => isFeatureEnabled('oti_schedule_date_allowed')) && !isNSEorBSE;
  const {navigateToPayment, isBusy, nomineeSheet} = usePayment(form.funds);
  const [isChanging, setChanging] = useState(false);

  useOnMount(() => {
    dispatch(eventSurveyActions.setIsUserVisitedCompleteInvestmentSummary(true));
    wizardEvents.detailsShown();
  });

  const [boost] = useOnePress(async (isCurrent, percent: number, extra: number) => {
    const isBoosted = await confirmBoostInvestment(percent, extra);
    if (!isCurrent()) return;
    if (isBoosted) showSuccess('Investment Boosted', ABOVE_FOOTER);
    else showFailure('boost your SIP');
  });

  const schedule = scheduleOf(form, choice, {params, isNSEorBSE});
  const {isSIP} = schedule;
  const isModifyFlow = isModification(params);
  const isTooLate = isModifyFlow && !isSIP && !schedule.scheduleDate;
  const offersBoost = isModifyFlow && params.updateRecommendation && !isAmountBoosted && !params.stepup;

  const footer = (
    <KvFooterButton
      buttonActions={[
        {
          label: 'Proceed to Payment',
          testID: 'button-choose-a-payment-mode',
          disabled: !form.amount || !(isSIP ? schedule.nextSIPDate : schedule.scheduleDate),
          isLoading: isBusy,
          onPress: () => navigateToPayment(schedule),
        },
      ]}
    />
  );

  return (
    <AppLayout
      screenHeading={isModifyFlow ? '' : 'Invest'}
      title="Complete investment details"
      contentContainerStyle={[atomicStyles.pt20, atomicStyles.pb32, atomicStyles.gap24]}
      footerSection={footer}
    >
      {offersBoost && <BoostInvestment investingAmount={form.amount} confirmBoostInvestment={boost} />}
      <View>
        <FieldHeading>Investor</FieldHeading>
        <InvestorDropdown
          memberId={member?.id}
          accountId={params.productAccountId}
          profileImage={member?.profile_image}
          fullName={capitalizeWords(member?.display_name?.toLowerCase())}
          resident="Investment Account"
        />
      </View>
      <PlanCard funds={form.funds} />
      <AmountField
        readOnly
        label={isSIP ? 'Monthly investment amount' : 'Investment amount'}
        testID={isSIP ? 'numinput-monthly-investment-amount' : 'numinput-investment-amount'}
        value={form.amount}
        suffixIcon={(isModifyFlow || params.investSkipAmountScreen) && !isTooLate ? 'Change' : undefined}
        suffixClick={() => setChanging(true)}
        bottomMargin={atomicStyles.mb0}
      />
      {isSIP && <SipSettings form={form} schedule={schedule} />}
      {isTooLate && <LabelWithIcon label="This investment is under way, and can’t be changed any more." />}
      {!isSIP && canSchedule && !isTooLate && (
        <OneTimeSettings
          schedule={schedule}
          earliest={form.instructionForm.min_one_time_date}
          isModifyFlow={isModifyFlow}
        />
      )}
      <ModifyRouteModal open={isChanging} onDismiss={() => setChanging(false)} />
      <NomineeRequiredModal {...nomineeSheet} testID="bottomsheet-nominee-info-modal" />
    </AppLayout>
  );
}

const changeButtons = (
  <KvFooterButton
    alignment="column"
    customStyle={atomicStyles.px12}
    buttonActions={[
      {label: 'Continue with existing funds', variant: 'tertiary', onPress: handleCustomise},
      {
        label: 'Get Kovantra Recommendations',
        onPress: () => setNextStep(MF_INVESTMENT_STEPS.INVESTMENT_DETAILS),
      },
    ]}
  />
);

/** Another amount goes into the same funds, or is split anew. */
const ModifyRouteModal = (sheet: {open: boolean; onDismiss: () => void}) => (
  <KvBottomSheet {...sheet} testID="bottomsheet-modify-route-modal" footer={{component: changeButtons}}>
    <View style={atomicStyles.px12}>
      <SheetTitle title="Get latest fund recommendations for the new investment amount?">
        Leverage our latest research to optimise your fund mix and asset allocation.
      </SheetTitle>
    </View>
  </KvBottomSheet>
);
