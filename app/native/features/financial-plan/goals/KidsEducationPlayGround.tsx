import {useState} from 'react';
import {Image, type ImageSourcePropType, StyleSheet, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {thinSpace} from '#/domain/offeringConstants';
import {CHILD_EDUCATION} from '#/features/planner/constants';
import {typedYears} from '#/features/planner/plan/ages';
import {getStoredAnswers} from '#/features/planner/plan/answers';
import {childIn} from '#/features/planner/plan/children';
import {getGoalType} from '#/features/planner/plan/goalKinds';
import {useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {Assumptions} from './Assumptions';
import {GoalSheet} from './GoalSheet';
import {type Child, childAgeError, findChild, isName, placeOf} from './rules';
import {type Asked, useTrial} from './useTrial';

type Props = {
  showKidsGoalModal: boolean;
  setShowKidsGoalModal: (isShown: boolean) => void;
  /** The child's name. */
  planningChild: string;
  educationGoalTitle: string;
  isNewChildGoal: boolean;
  handleRefreshRequiredSIP: (child: Child) => Asked;
  handleSave: (child: Child) => Promise<unknown>;
};

const college = (
  key: string,
  picture: ImageSourcePropType,
  title: string,
  amount: string,
  subLabel: string,
) => ({
  key,
  subLabel,
  isDivider: true,
  label: () => (
    <View style={[a.flexRowVerticalCenter, a.gap12]}>
      <Image source={picture} resizeMode="contain" style={styles.picture} />
      <View style={[a.flexOne, a.gap4]}>
        <KvSize15Weight440 isParagraph>{title}</KvSize15Weight440>
        <KvSize16Weight520>{`₹${thinSpace}${amount}`}</KvSize16Weight520>
      </View>
    </View>
  ),
});

// The plan may have been changed on another phone while the sheet was open.
const NO_PLACE = 'Your plan has two kids already';
const GONE = 'This kid isn’t part of your plan any more';

const {quillan, marigo, vorelan} = imageAssets;
const colleges = [
  college('1', quillan, 'Reputed college in India', '30 L', 'Like NIT, IIT, DSE, SRCC + Talent pursuits'),
  college('2', marigo, 'Premier college in India', '1 Cr', 'Like Ashoka or medical + Talent pursuit'),
  college('3', vorelan, 'Premier college in Abroad', '2 Cr', 'In US, Europe, Australia + Talent pursuits'),
];

/** Tries out another age or college for a child, or adds a child. Created anew each time it opens. */
export function KidsEducationPlayGround({
  showKidsGoalModal,
  setShowKidsGoalModal,
  planningChild,
  educationGoalTitle,
  isNewChildGoal: isNew,
  handleRefreshRequiredSIP,
  handleSave,
}: Props) {
  const stored = useAppSelector(getStoredAnswers) ?? {};
  const goals = useAppSelector(state => state.financialVideoPlans.goalDetails);
  const known = isNew ? undefined : findChild(stored, planningChild);
  const knownAge = useAppSelector(state => known && String(childIn(state, stored, known.place).age ?? ''));
  const [typedName, setName] = useState('');
  const [opened] = useState({age: knownAge, collegeKey: stored.college?.key ?? ''});
  const [changed, setChanged] = useState<Partial<typeof opened>>({});
  const change = (fields: typeof changed) => setChanged(before => ({...before, ...fields}));
  const {age, collegeKey} = {...opened, ...changed};

  // The age of a child in the plan may be above the limit for a new one, so it is only checked when changed.
  const ageError = age === undefined || (age && age === knownAge) ? '' : childAgeError(age);
  const name = isNew ? typedName.trim() : planningChild;
  const error = placeOf(stored, name, isNew) ? ageError : isNew ? NO_PLACE : GONE;
  // Only what was changed here: the rest may have been changed on another phone.
  const child: Child | undefined =
    name && age && !error && collegeKey
      ? {
          name,
          ...('age' in changed && {age: Number(age)}),
          ...('collegeKey' in changed && {collegeKey}),
        }
      : undefined;

  const inputs = showKidsGoalModal && !isNew && child ? `${age} ${collegeKey}` : '';
  const trial = useTrial('childPlayGroundSIP', inputs, () => child && handleRefreshRequiredSIP(child));
  const [save, isSaving] = useOnePress(async () => child && handleSave(child));

  function choose({key}: {key: string}) {
    change({collegeKey: key});
    const others = goals.filter(({title}) => getGoalType(title) === CHILD_EDUCATION).length - (isNew ? 0 : 1);
    if (stored.college?.key && key !== stored.college.key && others > 0)
      KvAlert({
        title: '',
        message: 'This update will apply to all your child education goals.',
        acceptText: 'Ok, Got it!',
      });
  }

  return (
    <GoalSheet
      open={showKidsGoalModal}
      onDismiss={() => setShowKidsGoalModal(false)}
      title={isNew ? "Kid's Education" : educationGoalTitle}
      goal={isNew ? undefined : goals.find(({title}) => title === educationGoalTitle)}
      trial={isNew ? undefined : trial}
      save={{
        testID: 'button-save-kids-plan',
        disabled: !child || (!isNew && trial.isLoading && !isSaving),
        isLoading: isSaving,
        onPress: () => save(),
      }}
    >
      {isNew && (
        <KvInputBox
          label="Kid's Name"
          testID="textinput-kids-name"
          showContainerBorder
          value={typedName}
          onChangeValue={text => isName(text) && setName(text)}
        />
      )}
      <KvInputBox
        label={isNew ? "Kid's Age" : `${planningChild}'s age is`}
        testID="textinput-kidsage"
        showContainerBorder
        suffix="years"
        keyboardType="numeric"
        maxLength={3}
        value={age}
        onChangeValue={text => change({age: typedYears(text, age ?? '')})}
        isError={!!error}
        suggestMsg={!!error && <InputInfo message={error} />}
      />
      <View style={[a.pl8, a.mb12, a.gap6]}>
        <KvSize15Weight520 color={TypographyColors.base}>Type of education</KvSize15Weight520>
        <KvSize14Weight440 color={TypographyColors.weak}>(Estimated cost as of today)</KvSize14Weight440>
      </View>
      <KvRadioGroup
        showBorder
        options={colleges}
        selectedOption={{key: collegeKey}}
        onClickHandler={choose}
      />
      <Assumptions />
    </GoalSheet>
  );
}

const styles = StyleSheet.create({picture: {width: 48, height: 48}});
