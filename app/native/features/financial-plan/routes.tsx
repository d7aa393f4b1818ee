/*
 * Maps the route names of financial planning to their screens, in two sets: the questionnaire, and
 * the summary with the insurance survey. `screen` is handed a function that imports a module and
 * picks its named export, so an import starts only when that function is called. The names are
 * what `navigate` is given, so they have to agree with the param list in params.ts, and those of
 * the counted questions also with the keys in questionnaire/steps.ts.
 */
import {header} from '#/components/header';
import {screen} from '#/components/screen';
import type {StackNavigator} from '#/state/routes';

/**
 * Shared by the screens that live in one module. A module is evaluated once however often it is
 * imported, so later screens from it reuse the first load.
 */
const amountQuestions = () => import('./screens/amountQuestions');
const choiceQuestions = () => import('./screens/choiceQuestions');
const kidQuestions = () => import('./screens/kidQuestions');

/**
 * The export is picked by name, because `m` is the whole module and not a component. The wrappers
 * are made once at module level, as a component created during a render would be a new type each
 * time and lose its state.
 */
const AddNameAndDob = screen(() => import('./screens/AddNameAndDob').then(m => m.AddNameAndDob));
const Retirement = screen(() => import('./screens/Retirement').then(m => m.Retirement));
const KidsSelection = screen(() => choiceQuestions().then(m => m.KidsSelection));
const TwoKids = screen(() => kidQuestions().then(m => m.TwoKids));
const OneKid = screen(() => kidQuestions().then(m => m.OneKid));
const KidsCollege = screen(() => choiceQuestions().then(m => m.KidsCollege));
const IncomeAfterTaxes = screen(() => amountQuestions().then(m => m.IncomeAfterTaxes));
const IncludeSpouseIncome = screen(() => choiceQuestions().then(m => m.IncludeSpouseIncome));
const SpouseIncome = screen(() => amountQuestions().then(m => m.SpouseIncome));
const OtherAnnualIncome = screen(() => amountQuestions().then(m => m.OtherAnnualIncome));
const MonthlySpend = screen(() => amountQuestions().then(m => m.MonthlySpend));
const OtherOneTimeExpense = screen(() => amountQuestions().then(m => m.OtherOneTimeExpense));
const EMIs = screen(() => import('./screens/EMIs').then(m => m.EMIs));
const MonthlySIP = screen(() => amountQuestions().then(m => m.MonthlySIP));
const MutualFundPortfolio = screen(() => amountQuestions().then(m => m.MutualFundPortfolio));
const StockPortfolio = screen(() => amountQuestions().then(m => m.StockPortfolio));
const OtherProvidentFunds = screen(() => amountQuestions().then(m => m.OtherProvidentFunds));
const FixedDeposit = screen(() => amountQuestions().then(m => m.FixedDeposit));
const RealEstate = screen(() => import('./screens/RealEstate').then(m => m.RealEstate));
const SavingsBankBalance = screen(() =>
  import('./screens/SavingsBankBalance').then(m => m.SavingsBankBalance),
);
const FinancialSummary = screen(() => import('./screens/FinancialSummary').then(m => m.FinancialSummary));
const FPInsuranceSurveyWizard = screen(() =>
  import('./screens/FPInsuranceSurveyWizard').then(m => m.FPInsuranceSurveyWizard),
);
const FPInsuranceSurveyResult = screen(() =>
  import('./screens/FPInsuranceSurveyResult').then(m => m.FPInsuranceSurveyResult),
);
const FPSurveyRecommendation = screen(() =>
  import('./screens/FPSurveyRecommendation').then(m => m.FPSurveyRecommendation),
);

/**
 * Must be called as a function with the navigator and not rendered as an element, because React
 * Navigation accepts only screens, groups and fragments as direct children. Turning gestures off
 * stops swiping back for the whole group. The order of the screens here doesn't set the order of
 * the questions, which comes from the table in questionnaire/steps.ts.
 */
export const VideoFinancialPlanningStack = (Stack: StackNavigator) => (
  <Stack.Group screenOptions={{gestureEnabled: false}}>
    <Stack.Screen name="financial_plan_form" component={AddNameAndDob} options={header()} />
    <Stack.Screen name="retirement" component={Retirement} options={header()} />
    <Stack.Screen name="kids_form" component={KidsSelection} options={header()} />
    <Stack.Screen name="two_kids" component={TwoKids} options={header()} />
    <Stack.Screen name="one_kid" component={OneKid} options={header()} />
    <Stack.Screen name="kids_college" component={KidsCollege} options={header()} />
    <Stack.Screen name="income_after_tax" component={IncomeAfterTaxes} options={header()} />
    <Stack.Screen name="spouse_income_choice" component={IncludeSpouseIncome} options={header()} />
    <Stack.Screen name="spouse_income" component={SpouseIncome} options={header()} />
    <Stack.Screen name="other_annual_income" component={OtherAnnualIncome} options={header()} />
    <Stack.Screen name="monthly_spends" component={MonthlySpend} options={header()} />
    <Stack.Screen name="onetime_expense" component={OtherOneTimeExpense} options={header()} />
    <Stack.Screen name="emi" component={EMIs} options={header()} />
    <Stack.Screen name="monthly_sip" component={MonthlySIP} options={header()} />
    <Stack.Screen name="mutual_fund_portfolio" component={MutualFundPortfolio} options={header()} />
    <Stack.Screen name="stock_portfolio" component={StockPortfolio} options={header()} />
    <Stack.Screen name="other_provident_funds" component={OtherProvidentFunds} options={header()} />
    <Stack.Screen name="fixed_deposit" component={FixedDeposit} options={header()} />
    <Stack.Screen name="real_estate_form" component={RealEstate} options={header()} />
    <Stack.Screen name="bank_balance" component={SavingsBankBalance} options={header()} />
  </Stack.Group>
);

/**
 * Called with the navigator, like the stack above. The fragment only joins the screens and sets no
 * options, so unlike the questionnaire they keep the gesture setting of the navigator around them.
 */
export const FinancialPlanRoutes = (Stack: StackNavigator) => (
  <>
    <Stack.Screen name="financial_planning_summary" component={FinancialSummary} options={header()} />
    <Stack.Screen
      name="financial_planning_insurance_survey"
      component={FPInsuranceSurveyWizard}
      options={header({title: 'Evaluating health insurance cover'})}
    />
    <Stack.Screen
      name="financial_planning_insurance_summary"
      component={FPInsuranceSurveyResult}
      options={header({left: 'none'})}
    />
    <Stack.Screen
      name="financial_planning_insurance_recommendation"
      component={FPSurveyRecommendation}
      options={header({title: 'Recommmendation'})}
    />
  </>
);
