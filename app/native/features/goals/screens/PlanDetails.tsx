import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {Remark} from '#/components/primary/vantile/layout/Remark';
import {useStepBack} from '#/components/useStepBack';
import {BROOKLING} from '#/domain/offeringConstants';
import {planEvents} from '#/features/offerings/planEvents';
import {assetAllocationActions} from '#/features/offerings/strategies/assetAllocationSlice';
import {yearsToCollege} from '#/features/planner/child/requests';
import {goalPlansInputConstants} from '#/features/planner/content/childPlan';
import {FormType} from '#/features/planner/goalConstants';
import {goalPlanActions} from '#/features/planner/goalPlansSlice';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {dispatch, useAppSelector} from '#/state/store';
import {ForChildPlan, paramsOf} from '../child/ForChildPlan';
import {fillFromPlan, setInput, YES} from '../child/inputs';
import {PlanInputField} from '../child/PlanInputField';
import {getInputDetails} from '../child/selectors';
import type {Subject} from '../components/ForPlanning';
import {useExistingPortfolio} from '../hooks/useExistingPortfolio';
import {childPlanName, yearOf} from '../texts';

/** Asks about the child and the savings. The later steps open above this screen, and their data is cleared when it closes. */
export const PlanDetails = ({route}: ScreenProps<'plan_details'>) => (
  <ForChildPlan params={route.params}>{subject => <ChildForm subject={subject} />}</ForChildPlan>
);

function reset() {
  dispatch(goalPlanActions.invalidate());
  dispatch(assetAllocationActions.invalidate());
}

function ChildForm({subject}: {subject: Subject}) {
  const navigation = useStackNavigation();
  const {template, replanned} = subject;
  const {name, dob, isExistingSavingExists, investmentEndDate} = useAppSelector(getInputDetails);
  const [isOnSavings, setOnSavings] = useState(false);

  useOnMount(() => {
    reset();
    if (replanned) fillFromPlan(replanned.status);
    return reset;
  });
  useExistingPortfolio(replanned?.code);

  const isReplan = !!replanned;
  useEffect(() => {
    const {enterChildDetailsPVEvents, existingDetailsEvents} = planEvents.onLoad;
    (isOnSavings ? existingDetailsEvents : enterChildDetailsPVEvents)(template.code, template.name, isReplan);
  }, [isOnSavings, template.code, template.name, isReplan]);

  useStepBack(isOnSavings ? {onBack: () => setOnSavings(false)} : {left: 'close'});

  const form =
    goalPlansInputConstants[BROOKLING][isOnSavings ? FormType.EXISTING_INVESTMENT : FormType.CHILD_DETAILS];
  const child = name.trim();
  const isKnown = !!child && !!dob && yearsToCollege(investmentEndDate) > 0;
  const asksSavings = !isOnSavings && isExistingSavingExists.key === YES.key;
  const next = {
    label: asksSavings ? 'Continue Planning' : 'See Recommended Options',
    testID: 'plan-details-continue',
    disabled: !isKnown,
    onPress() {
      setInput('name', child);
      if (asksSavings) setOnSavings(true);
      else navigation.navigate('plan_predefined_goals', paramsOf(subject));
    },
  };
  return (
    <AppLayout
      key={form.subtitle}
      screenHeading={form.title ?? childPlanName(child)}
      title={form.subtitle}
      keyboardAwareScrollView
      contentContainerStyle={a.pt16}
      footerSection={
        <View style={[a.gap12, a.pt8]}>
          {!isOnSavings && isKnown && (
            <Remark isCentred>
              Planning for {yearOf(investmentEndDate)}, when {child} turns 18
            </Remark>
          )}
          <KvFooterButton buttonActions={[next]} />
        </View>
      }
    >
      {form.inputFields.map(field => (
        <PlanInputField key={field.key} field={field} replanned={replanned} />
      ))}
      {asksSavings && (
        <View style={[a.px8, a.mt12]}>
          <Remark>Just one more step, and we can share our recommended goal options.</Remark>
        </View>
      )}
    </AppLayout>
  );
}
