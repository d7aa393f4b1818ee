import {numberIn} from '#/domain/amounts';
import type {RootState} from '#/state/store';
import {COLLEGE_OPTIONS, DEFAULT_EXPENSE_AFTER_RETIRE, DEFAULT_PLAN_RETIRE_UNTIL} from '../constants';
import {BLANK_ANSWERS} from '../formSlice';
import type {Answer, PlanAnswers, StoredPlan} from '../records';

export const getStoredPlan = ({user}: RootState) =>
  (user.meJsonResponse?.financial_data ?? undefined) as StoredPlan | undefined;

/** False for a draft, which the what-if chat makes from three answers. */
export const isFinished = (plan?: StoredPlan) =>
  Object.keys(plan?.api_payload ?? {}).length > 0 && !plan?.draft_fp;

export const getStoredAnswers = (state: RootState) => getStoredPlan(state)?.form_data ?? undefined;

const {
  member,
  totalIncome,
  totalExpense,
  totalPortfolio,
  addMoreInvestmentsClicked,
  addMoreIncomeClicked,
  addMoreExpenseClicked,
  maritalStatus,
  childCount,
  healthInsurance,
  ...unanswered
} = BLANK_ANSWERS;

/** The answers of a plan that is made in the what-if chat, before the few that the chat asks for. */
const FORM_DATA_TEMPLATE: PlanAnswers = {
  ...unanswered,
  isAllDataUpdated: true,
  retirement: {key: '', label: '', sublabel: ''},
  kidsCount: {key: '0', label: 'No kids', sublabel: ''},
  monthlyIncomeAfterTax: '0',
  oneTimeYearlyExpense: '0',
  currentStep: 15,
  totalSteps: 15,
  planRetireUntil: DEFAULT_PLAN_RETIRE_UNTIL,
  expenseAfterRetire: DEFAULT_EXPENSE_AFTER_RETIRE,
};

/** The stored answers with the new ones over them, each field as a whole. */
export function constructFormData(
  state: RootState,
  newFormData: PlanAnswers,
  {useTemplateForFormData}: {useTemplateForFormData?: boolean} = {},
) {
  const base = useTemplateForFormData ? FORM_DATA_TEMPLATE : getStoredAnswers(state);
  return {
    ...base,
    ...newFormData,
    planRetireUntil: newFormData.planRetireUntil ?? base?.planRetireUntil ?? DEFAULT_PLAN_RETIRE_UNTIL,
    expenseAfterRetire:
      newFormData.expenseAfterRetire ?? base?.expenseAfterRetire ?? DEFAULT_EXPENSE_AFTER_RETIRE,
  };
}

/** The answers that change with one child's goal. The college is the same for all children. */
export function createChildFormData(
  state: RootState,
  position: 'olderKidName' | 'youngerKidName',
  name: string,
  age: Answer,
  collegeKey: string,
  isNewChild = false,
): PlanAnswers {
  const isSecond = numberIn(getStoredAnswers(state)?.kidsCount?.key) === 1;
  return {
    ...(position === 'olderKidName'
      ? {kidOneDetails: {olderKidName: name, olderKidAge: age}}
      : {kidTwoDetails: {youngerKidName: name, youngerKidAge: age}}),
    college: COLLEGE_OPTIONS.find(({key}) => key === collegeKey),
    ...(isNewChild && {
      kidsCount: isSecond
        ? {key: '2', label: 'Two kids', sublabel: ''}
        : {key: '1', label: 'One kid', sublabel: ''},
    }),
  };
}
