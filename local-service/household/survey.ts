import {surveyMock} from '#/mocks/survey';
import {type Household, riskProfileOf} from './model';
import {mergeUserData} from './plans';

export function questionnaire(household: Household, isRetake: boolean) {
  const known = riskProfileOf(household);
  return {
    ...surveyMock.data,
    result: known
      ? {score: {ability: known.ability, willingness: known.willingness}, asset_allocation: {}}
      : {},
    last_submitted: [],
    is_new: isRetake || !known,
  };
}

type Submitted = {question_id?: string; selected_option?: {score?: number}};

/** Questions about income and savings tell how much risk somebody can bear, the later ones how much they like. */
export function score(household: Household, answers: Submitted[], isAccepted: boolean) {
  const level = (part: Submitted[]) => {
    const mean =
      part.reduce((sum, {selected_option}) => sum + (selected_option?.score ?? 0), 0) / (part.length || 1);
    return mean >= 65 ? 'HIGH' : mean >= 40 ? 'MEDIUM' : 'LOW';
  };
  const isAbility = ({question_id}: Submitted) => Number(question_id) < 5;
  const result = {
    ability: level(answers.filter(isAbility)),
    willingness: level(answers.filter(answer => !isAbility(answer))),
  };
  if (isAccepted)
    mergeUserData(household, [
      {type: 'user_properties', schema_version: '1', data: {asset_allocation: result}},
    ]);
  return result;
}
