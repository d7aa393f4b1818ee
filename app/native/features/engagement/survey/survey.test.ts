import {
  calculateGridIndex,
  getFormattedSurveyAnswers,
  getSurveyAnswersInFormat,
  type Question,
  type SelectedOption,
} from './survey';

test('a profile has its cell in the grid of nine', () => {
  const levels = ['LOW', 'MEDIUM', 'HIGH'];
  const cells = [...levels]
    .reverse()
    .flatMap(willingness => levels.map(ability => calculateGridIndex({ability, willingness})));
  expect(cells).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8]);
  expect(calculateGridIndex({})).toBe(-1);
  expect(calculateGridIndex({ability: 'HIGH'})).toBeNaN();
  expect(calculateGridIndex({ability: 'high', willingness: 'LOW'})).toBeNaN();
});

const option = (option_id: string, follow_up: SelectedOption['follow_up'] = {}): SelectedOption => ({
  option_id,
  option: `Option ${option_id}`,
  score: 20,
  follow_up,
});
const ask = (question_id: string, ...options: SelectedOption[]): Question => ({
  question_id,
  question: `Question ${question_id}`,
  description: 'note',
  options,
  selected_option: {},
});

test('answers are sent without the questions that were asked', () => {
  const loan = ask('2.1', option('0'));
  const questions = [ask('1', option('0')), ask('2', option('0', loan), option('1'))];
  const selected_option = option('0', {...loan, selected_option: option('0')});
  const answers = getFormattedSurveyAnswers(questions, {question_id: '2', selected_option}) ?? [];
  expect(answers[0]).toBe(questions[0]);
  expect(getFormattedSurveyAnswers(questions, {question_id: '3', selected_option})).toBeUndefined();

  const chosen = {option_id: '0', option: 'Option 0', score: 20};
  expect(getSurveyAnswersInFormat(answers)).toEqual([
    {question_id: '1', description: 'note', selected_option: {}},
    {
      question_id: '2',
      description: 'note',
      selected_option: {
        ...chosen,
        follow_up: {question_id: '2.1', description: 'note', selected_option: {...chosen, follow_up: {}}},
      },
    },
  ]);
});
