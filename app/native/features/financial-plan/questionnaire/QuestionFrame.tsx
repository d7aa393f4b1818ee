/*
 * Draws one question and moves the user to the next. Going on first stores the answer, then works
 * out the next step from the form as it is after that, since the answer can change the path. If a
 * checkpoint follows the question, a bottom sheet opens in place of the navigation, and its
 * content is given the same next step. The arrow and "Skip" share this one handler, and page views
 * are logged on mount and again when the sheet opens.
 */
import {type ReactNode, useState} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {useNextTitle} from '#/components/primary/vantile/layout/useNextTitle';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize15Weight440,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {Checkpoint} from '#/features/offerings/components/Checkpoint';
import {dismissKeyboard} from '#/platform/keyboard';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {getState, useAppSelector} from '#/state/store';
import {BottomButton} from '../components/BottomButton';
import {financialPlanEvents} from '../events';
import {useSkip} from '../hooks/useSkip';
import {CHECKPOINTS, QUESTIONS, type Step, stepAfter} from './steps';
import {useFinancialFormSteps} from './useFinancialFormSteps';

type Props = {
  step: Step;
  /** Stores the answer. The next question may depend on it. */
  store?: () => void;
  isBlocked?: boolean;
  /** Shows "Skip", which goes on like the arrow, even while that is disabled. */
  canSkip?: boolean;
  /** Shown instead of the counter and the arrow. */
  footer?: ReactNode;
  children: ReactNode;
};

/**
 * Takes the pair from a question or a checkpoint, as both are logged as pages of the same survey.
 */
const logPageView = ([survey_step, step_count]: [string, number]) =>
  financialPlanEvents.onLoad.financialPlanSurvey({survey_step, step_count});

/** The layout of all counted questions. It also leads to the next one. */
export function QuestionFrame({step, store, isBlocked, canSkip, footer, children}: Props) {
  const navigation = useStackNavigation();
  const counter = useFinancialFormSteps(step);
  // Recomputed when the form changes, so once `store` has run, the sheet gets the step that fits
  // the new answer.
  const following = useAppSelector(({form}) => stepAfter(step, form));
  const [isPausing, setIsPausing] = useState(false);
  const {title, support, pageView} = QUESTIONS[step];
  const checkpoint = CHECKPOINTS[step];
  useNextTitle(title);

  function goOn() {
    store?.();
    // Reads the form afresh instead of using `following`, which still holds the value from the
    // render before `store`. If the answer changes the kids from '2' to '0', this goes to
    // income_after_tax and not to two_kids.
    if (!checkpoint) return navigation.navigate(stepAfter(step, getState().form));
    dismissKeyboard();
    setIsPausing(true);
    logPageView(checkpoint.pageView);
  }
  useSkip(canSkip ? goOn : undefined);
  useOnMount(() => logPageView(pageView));

  return (
    <AppLayout
      hideScreenTitle
      keyboardAvoidingView
      footerSection={footer ?? <BottomButton {...counter} disable={isBlocked} handleNextClick={goOn} />}
    >
      <View style={[a.px8, a.pt14, a.pb24, a.gap12]}>
        <KvSize15Weight440 color={TypographyColors.weak}>Financial Planning</KvSize15Weight440>
        <View accessible role="heading">
          <KvSize25Weight600 isParagraph>{title}</KvSize25Weight600>
        </View>
        {!!support && (
          <KvSize15Weight440 isParagraph color={TypographyColors.base}>
            {support}
          </KvSize15Weight440>
        )}
      </View>
      {children}
      {checkpoint && (
        <KvBottomSheet label={checkpoint.title} open={isPausing} onDismiss={() => setIsPausing(false)}>
          <Checkpoint
            header={checkpoint.title}
            supportingStatement={checkpoint.support}
            routeToNavigate={following}
            closeModal={() => setIsPausing(false)}
          />
        </KvBottomSheet>
      )}
    </AppLayout>
  );
}
