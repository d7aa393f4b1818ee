import {useState} from 'react';
import {View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {GreenTick} from '#/components/icons/GreenTick';
import {useLoader} from '#/components/overlay/useLoader';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {BaseStackCard} from '#/components/primary/vantile/cards/BaseStackCard';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {Divider} from '#/components/primary/vantile/layout/Divider';
import {Remark} from '#/components/primary/vantile/layout/Remark';
import {KvSize16Weight520} from '#/components/primary/vantile/typography';
import {useStepBack} from '#/components/useStepBack';
import {AMOUNT_TEN_LAKH} from '#/domain/numbers';
import {BROOKLING} from '#/domain/offeringConstants';
import {eventSurveyActions} from '#/features/engagement/survey/eventSurveySlice';
import {planEvents} from '#/features/offerings/planEvents';
import {CUSTOM_PLAN_NAME, getBandName, getCurrentPlanName} from '#/features/planner/child/requests';
import {
  type BandCard,
  goalPlansInputConstants,
  preDefinedGoalContent,
} from '#/features/planner/content/childPlan';
import {
  FormType,
  type PlanBand,
  RECOMMEDED_PLAN_BANDS,
  SCHOLLAR_EXPENSE_TYPE,
  type ScholarExpense,
} from '#/features/planner/goalConstants';
import {goalPlanActions} from '#/features/planner/goalPlansSlice';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {CollegeInfoModal} from '../child/CollegeInfoModal';
import {CustomPlanCard} from '../child/CustomPlanCard';
import {ForChildPlan, paramsOf} from '../child/ForChildPlan';
import {GoalPlanLoan} from '../child/GoalPlanLoan';
import {setInput} from '../child/inputs';
import {PlanInputField} from '../child/PlanInputField';
import {PreDefinedGoalsCard} from '../child/PreDefinedGoalsCard';
import {priceBands, priceCustomGoal} from '../child/requests';
import {SummaryInfoModal} from '../child/SummaryInfoModal';
import {getInputDetails, getRecommendedGoalDetails, hasChild} from '../child/selectors';
import type {Subject} from '../components/ForPlanning';
import {useOpening} from '../hooks/useOpening';
import {childPlanName, yearOf} from '../texts';

/** Offers three goals for the child, each with its SIP, or an amount chosen by the parent. */
export const PreDefinedGoal = ({route}: ScreenProps<'plan_predefined_goals'>) => (
  <ForChildPlan params={route.params} needs={hasChild}>
    {subject => <Choice subject={subject} />}
  </ForChildPlan>
);

type Sheet = 'college' | 'breakdown' | 'loan';

const {COUSTOM_GOAL} = RECOMMEDED_PLAN_BANDS;
const {title, cardContent: cards} = preDefinedGoalContent;
/** The name in older plans; newer ones have `CUSTOM_PLAN_NAME`. */
const CUSTOM_CARD_NAME = 'Custom';

function Choice({subject}: {subject: Subject}) {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const {template, replanned} = subject;
  const isReplan = !!replanned;
  const {name, investmentEndDate, goalAmount} = useAppSelector(getInputDetails);
  const figures = useAppSelector(getRecommendedGoalDetails);
  const [isCustomView, setCustomView] = useState(false);
  const [sheet, setSheet] = useState<Sheet>();

  const stored = replanned?.status.meta?.child_plan_v3;
  const currentName = stored?.plan_name || getCurrentPlanName(stored?.education);
  const currentCard = cards.find(({scholarType}) => scholarType === currentName);
  const isCustomPlan = currentName === CUSTOM_PLAN_NAME || currentName === CUSTOM_CARD_NAME;
  const currentAmount = String(Math.round(replanned?.status.total_goal_amount ?? 0) || '');

  useOnMount(() => {
    dispatch(eventSurveyActions.invalidate());
    if (!isReplan) dispatch(eventSurveyActions.setIsUserVisitedChooseGoalBandPage(true));
    planEvents.onLoad.chooseGoalBandPVEvents(template.code, template.name, isReplan);
    if (isCustomPlan) setInput('goalAmount', currentAmount);
  });
  const {isLoading, retry} = useOpening(isCurrent => priceBands(isCurrent, replanned?.code));
  const isPriced = cards.every(({key}) => figures[key].achievableWithSip !== undefined);

  function showBreakdown(band: PlanBand) {
    dispatch(goalPlanActions.setBandType(band));
    planEvents.onLoad.planBreakdownPVEvents(template.code, template.name, getBandName(band), isReplan);
    setSheet('breakdown');
  }

  // Opens the sheet only after the answer, or it would show the figures for the previous amount.
  const [priceOwnGoal, isPricing] = useOnePress(async isCurrent => {
    if ((await priceCustomGoal()) && isCurrent()) showBreakdown(COUSTOM_GOAL);
  });
  useLoader(isLoading || isPricing, isLoading ? 'Fetching recommended goal amounts' : '');

  function explain({key, scholarType}: BandCard, expense: ScholarExpense) {
    dispatch(goalPlanActions.setBandType(key));
    dispatch(
      goalPlanActions.setShowExtraCurricularPursuitsModal(expense !== SCHOLLAR_EXPENSE_TYPE.EDUCATION),
    );
    planEvents.onClick.goalBandDescription(template.code, template.name, scholarType);
    setSheet('college');
  }

  function handleToggleCustomGoalAmount(amountWithLoan?: number) {
    dispatch(goalPlanActions.setBandType(COUSTOM_GOAL));
    planEvents.onLoad.customGoalAmountPVEvents(template.code, template.name);
    setCustomView(true);
    if (amountWithLoan === undefined) return;
    setSheet(undefined);
    planEvents.onClick.loanBottomSheetShownEvent(true);
    setInput('goalAmount', String(amountWithLoan));
  }

  function offerLoan() {
    planEvents.onClick.revisedGoalBandsPVEvent();
    setSheet('loan');
  }

  /** Called when a sheet has closed. If another one was opened by its button, that one must stay. */
  function dismiss(closed: Sheet) {
    if (sheet !== closed) return;
    setSheet(undefined);
    if (closed !== 'loan') return;
    planEvents.onClick.loanBottomSheetShownEvent(false);
    navigation.goBack();
  }

  const backFromBands = !isReplan && isPriced ? {onBack: offerLoan} : {};
  useStepBack(isCustomView ? {onBack: () => setCustomView(false), onDeviceBack: 'leave'} : backFromBands);

  const cardOf = (card: BandCard) => (
    <PreDefinedGoalsCard
      key={card.key}
      card={card}
      figures={figures[card.key]}
      isReplan={isReplan}
      isSelected={card === currentCard}
      onExplain={expense => explain(card, expense)}
      onChoose={() => showBreakdown(card.key)}
    />
  );
  const currentPlan =
    replanned && currentName === CUSTOM_CARD_NAME ? (
      <CustomPlanCard
        status={replanned.status}
        onChange={() => handleToggleCustomGoalAmount()}
        onContinue={() => {
          setInput('goalAmount', currentAmount);
          priceOwnGoal();
        }}
      />
    ) : (
      currentCard && cardOf(currentCard)
    );

  const continueWithOwn = {
    label: isCustomPlan ? 'Continue with Current' : 'Continue',
    testID: 'custom-goal-continue',
    disabled: isCustomPlan ? !goalAmount : Number(goalAmount) < AMOUNT_TEN_LAKH,
    isLoading: isPricing,
    onPress: priceOwnGoal,
  };

  return (
    <>
      {isCustomView ? (
        <AppLayout
          key="custom"
          screenHeading={childPlanName(name)}
          title="Custom goal"
          keyboardAvoidingView
          contentContainerStyle={a.gap16}
          footerSection={<KvFooterButton buttonActions={[continueWithOwn]} />}
        >
          <View style={a.px8}>
            <Remark>How much should {name} have at 17</Remark>
          </View>
          {goalPlansInputConstants[BROOKLING][FormType.CUSTOM_GOAL_AMOUNT].inputFields.map(field => (
            <PlanInputField key={field.key} field={field} />
          ))}
        </AppLayout>
      ) : (
        <AppLayout
          screenHeading={childPlanName(name)}
          title={title}
          contentContainerStyle={[a.gap16, a.pb40]}
        >
          <View style={a.px8}>
            <Remark>
              For the year {yearOf(investmentEndDate)}, when {name} turns 18
            </Remark>
          </View>
          {!isLoading && !isPriced && <FailedLoad what="the recommended goals" onRetry={retry} />}
          {isPriced && currentPlan && (
            <>
              <Heading isTicked>Current plan</Heading>
              {currentPlan}
              <Divider marginVertical={8} />
              <Heading>Other options</Heading>
            </>
          )}
          {isPriced && cards.filter(card => card !== currentCard).map(cardOf)}
          {isPriced && <OwnGoalEntry onPress={() => handleToggleCustomGoalAmount()} />}
        </AppLayout>
      )}
      <CollegeInfoModal isOpen={sheet === 'college'} onDismiss={() => dismiss('college')} />
      <SummaryInfoModal
        isOpen={sheet === 'breakdown'}
        isReplan={isReplan}
        onDismiss={() => dismiss('breakdown')}
        onContinue={() => {
          setSheet(undefined);
          navigation.navigate('goal_plan_summary', paramsOf(subject));
        }}
      />
      <GoalPlanLoan
        isOpen={sheet === 'loan'}
        onDismiss={() => dismiss('loan')}
        onContinue={handleToggleCustomGoalAmount}
      />
    </>
  );
}

const Heading = ({isTicked, children}: {isTicked?: boolean; children: string}) => (
  <View accessible role="heading" style={[a.flexRowVerticalCenter, a.gap8, a.px8]}>
    {isTicked && <GreenTick />}
    <KvSize16Weight520>{children}</KvSize16Weight520>
  </View>
);

const OwnGoalEntry = ({onPress}: {onPress: () => void}) => (
  <>
    <View style={[a.flexRowVerticalCenter, a.gap12, a.px8]}>
      <View style={a.dividerGray400} />
      <Remark>or</Remark>
      <View style={a.dividerGray400} />
    </View>
    <BaseStackCard
      testID="custom-goal"
      item={{text: 'Custom Goal', description: 'Choose your own goal amount', endIcon: <ChevronRight />}}
      onClick={onPress}
    />
  </>
);
