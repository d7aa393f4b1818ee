import {useNavigation} from '@react-navigation/native';
import {useLayoutEffect} from 'react';
import {StyleSheet, View} from 'react-native';
import {header} from '#/components/header';
import {ArrowRight} from '#/components/icons/ArrowRight';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvIconButton} from '#/components/primary/vantile/buttons/KvIconButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvHeader} from '#/components/primary/vantile/layout/KvHeader';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {filled, getFormattedSurveyAnswers, type SelectedOption} from '../survey/survey';
import {surveyActions} from '../survey/surveySlice';
import {QuestionsTemplate} from './QuestionsTemplate';

/** One question at a time, with the further one that an answer may open. */
export function SurveyQuestions({onFinish}: {onFinish: () => void}) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const {surveyAnswers, questionNo} = useAppSelector(state => state.survey);

  useLayoutEffect(() => {
    const onLeft = questionNo ? () => dispatch(surveyActions.setQuestionNo(questionNo - 1)) : undefined;
    navigation.setOptions(
      header({right: 'help', headerBackground: () => <KvHeader variant="kvLight" />, onLeft}),
    );
  }, [navigation, dispatch, questionNo]);

  const question = surveyAnswers[questionNo];
  if (!question) return null;
  const {question_id} = question;
  const selected = filled(question.selected_option);
  const followUp = filled(selected?.follow_up);
  const followUpAnswer = filled(followUp?.selected_option);
  const isUnanswered = !selected || (followUp && !followUpAnswer);

  function answer(selected_option: SelectedOption) {
    const answers = getFormattedSurveyAnswers(surveyAnswers, {question_id, selected_option});
    if (answers) dispatch(surveyActions.updateSurveyAnswers(answers));
  }

  return (
    <AppLayout
      // Each question begins at its top.
      key={questionNo}
      hideScreenTitle
      footerSection={
        questionNo === surveyAnswers.length - 1 ? (
          <KvFooterButton
            buttonActions={[
              {
                label: 'Get Personalised Asset Allocation',
                testID: 'survey-footer-button',
                disabled: isUnanswered,
                onPress: onFinish,
              },
            ]}
          />
        ) : (
          <View style={styles.steps}>
            <KvSize15Weight440 color={TypographyColors.weak}>
              {`Step ${questionNo + 1} of ${surveyAnswers.length}`}
            </KvSize15Weight440>
            <KvIconButton
              testID="survey-icon-button"
              label="Next"
              disabled={isUnanswered}
              icon={<ArrowRight width={14} height={14} fill={TypographyColors.solid_high_contrast} />}
              onPress={() => dispatch(surveyActions.setQuestionNo(questionNo + 1))}
            />
          </View>
        )
      }
    >
      <View style={[atomicStyles.px8, atomicStyles.pt14, atomicStyles.pb12]}>
        <KvSize15Weight440 color={TypographyColors.weak}>Risk Profile</KvSize15Weight440>
      </View>
      <QuestionsTemplate question={question} selectedAnswer={selected} onSelect={answer} />
      {selected && followUp && (
        <View testID="follow-up-questions" style={atomicStyles.mt16}>
          <QuestionsTemplate
            isFollowup
            question={followUp}
            selectedAnswer={followUpAnswer}
            onSelect={chosen => answer({...selected, follow_up: {...followUp, selected_option: chosen}})}
          />
        </View>
      )}
    </AppLayout>
  );
}

const styles = StyleSheet.create({
  steps: {
    ...atomicStyles.flexRowVerticalCenter,
    justifyContent: 'space-between',
    paddingLeft: 8,
    paddingBottom: 28,
  },
});
