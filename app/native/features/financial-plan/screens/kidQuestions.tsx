import {useState} from 'react';
import type {KeyboardTypeOptions} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {MIN_AGE_KID_FINANCIAL_PLAN} from '#/domain/numbers';
import {validateName} from '#/domain/validators';
import {formActions} from '#/features/planner/formSlice';
import {typedYears} from '#/features/planner/plan/ages';
import {dispatch, useAppSelector} from '#/state/store';
import {QuestionFrame} from '../questionnaire/QuestionFrame';

type Kid = {name: string; age: string};

const isTooOld = ({age}: Kid) => Number(age) > MIN_AGE_KID_FINANCIAL_PLAN;
const isComplete = (kid: Kid) => !!kid.name.trim() && kid.age !== '' && !isTooOld(kid);

function useKids() {
  const one = useAppSelector(({form}) => form.kidOneDetails);
  const two = useAppSelector(({form}) => form.kidTwoDetails);
  const [older, setOlder] = useState({name: one?.olderKidName ?? '', age: String(one?.olderKidAge ?? '')});
  const [younger, setYounger] = useState({
    name: two?.youngerKidName ?? '',
    age: String(two?.youngerKidAge ?? ''),
  });
  return {older, setOlder, younger, setYounger};
}

const asOlder = ({name, age}: Kid) => ({olderKidName: name.trim(), olderKidAge: age});

export function OneKid() {
  const {older, setOlder} = useKids();
  return (
    <QuestionFrame
      step="one_kid"
      isBlocked={!isComplete(older)}
      store={() => dispatch(formActions.setKidsDetails(asOlder(older)))}
    >
      <KidFields
        id="older"
        kid={older}
        onChange={setOlder}
        keyboard="numeric"
        tooOld="Age should be less than 16"
      />
    </QuestionFrame>
  );
}

export function TwoKids() {
  const {older, setOlder, younger, setYounger} = useKids();
  const store = () =>
    dispatch(
      formActions.setKidsDetails([
        asOlder(older),
        {youngerKidName: younger.name.trim(), youngerKidAge: younger.age},
      ]),
    );
  const both = {keyboard: 'decimal-pad', tooOld: 'Kid’s age must be less than 16'} as const;
  return (
    <QuestionFrame step="two_kids" isBlocked={!isComplete(older) || !isComplete(younger)} store={store}>
      <KidFields {...both} id="older" label="Older Kid’s" autoFocus kid={older} onChange={setOlder} />
      <KidFields {...both} id="younger" label="Younger Kid’s" kid={younger} onChange={setYounger} />
    </QuestionFrame>
  );
}

type Props = {
  id: string;
  label?: string;
  autoFocus?: boolean;
  keyboard: KeyboardTypeOptions;
  tooOld: string;
  kid: Kid;
  onChange: (kid: Kid) => void;
};

const KidFields = ({id, label, autoFocus, keyboard, tooOld, kid, onChange}: Props) => (
  <>
    <KvInputBox
      label={label}
      placeholder="Name"
      testID={`textinput-${id}-kid-name`}
      autoFocus={autoFocus}
      autoCapitalize="words"
      bottomMargin={a.mb12}
      value={kid.name}
      onChangeValue={name => !validateName(name).name && onChange({...kid, name})}
    />
    <KvInputBox
      placeholder="Age"
      testID={`textinput-${id}-kid-age`}
      keyboardType={keyboard}
      bottomMargin={a.mb32}
      value={kid.age}
      isError={isTooOld(kid)}
      suggestMsg={isTooOld(kid) && <InputInfo message={tooOld} />}
      onChangeValue={text => onChange({...kid, age: typedYears(text, kid.age)})}
    />
  </>
);
