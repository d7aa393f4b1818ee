import {withLoader} from '#/components/overlay/useLoader';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {AmountField} from '#/components/primary/vantile/inputs/AmountField';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {formActions} from '#/features/planner/formSlice';
import {getStoredPlan, isFinished} from '#/features/planner/plan/answers';
import {reloadPlan} from '#/features/planner/savePlan';
import {getRemoteValue} from '#/services/remoteConfig';
import {useStackNavigation} from '#/state/hooks';
import {dispatch, getState} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {useSavePlan} from '../hooks/useSavePlan';
import {QuestionFrame} from '../questionnaire/QuestionFrame';
import {answersToSave, canMakePlan} from '../questionnaire/steps';
import {useAmountAnswer} from '../questionnaire/useAmountAnswer';

const isPlanned = () => isFinished(getStoredPlan(getState()));

/** The last question. Its button creates the plan. */
export function SavingsBankBalance() {
  const navigation = useStackNavigation();
  const {save} = useSavePlan();
  const {isBlocked, store, field} = useAmountAnswer('bank_balance');

  function navigateToFp() {
    const screen = 'financial_planner_tab';
    if (getRemoteValue('should_reset_navigation_in_fp', 'boolean') ?? true)
      navigation.reset({index: 0, routes: [{name: 'home', params: {screen}}]});
    else navigation.navigate('home', {screen, params: {isNewUser: true}});
  }

  const [updateFinancialPlan, isSaving] = useOnePress(async isCurrent => {
    if (!canMakePlan(getState().form)) return navigation.replace('financial_plan_form');
    store();
    if (!isPlanned()) {
      await withLoader(reloadPlan());
      const mayReplace = !isPlanned() || (isCurrent() && (await askToReplace()));
      if (!isCurrent()) return;
      if (!mayReplace) return navigateToFp();
    }
    const newFormData = answersToSave(getState().form);
    const isSaved = await withLoader(save({newFormData, otherFilters: {isOnlyKeyGoals: true}}));
    if (!isSaved) dispatch(formActions.setIsAllDataUpdated(false));
    else if (isCurrent()) navigateToFp();
  });

  const generate = {
    label: 'Generate my personalised plan',
    testID: 'button-generate-plan',
    disabled: isBlocked,
    isLoading: isSaving,
    onPress: updateFinancialPlan,
  };
  return (
    <QuestionFrame step="bank_balance" footer={<KvFooterButton buttonActions={[generate]} />}>
      <AmountField {...field} />
    </QuestionFrame>
  );
}

/** A plan was made on another phone, or by an earlier press whose answer was lost. */
const askToReplace = () =>
  new Promise<boolean>(answer =>
    KvAlert({
      title: '',
      message: 'You already have a financial plan. Replace it with these answers?',
      rejectText: 'Keep it',
      handleReject: () => answer(false),
      acceptText: 'Replace',
      handleAccept: () => answer(true),
    }),
  );
