import {useState} from 'react';
import {View} from 'react-native';
import {RecommendedStar} from '#/components/icons/RecommendedStar';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {SwitchCard} from '#/components/primary/vantile/choices/SwitchCard';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {
  KvSize14Weight440,
  KvSize14Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {KIDS, SELF, SPOUSE, WHOS_INCLUDED} from './constants';
import {KidsRow} from './KidsRow';
import {SurveyQuestion} from './SurveyQuestion';
import type {StepProps} from './survey';

const [YOUNGEST, OLDEST] = [18, 65];

export function WhosIncluded({answers: {healthInsurance, childCount}, onCTAClick}: StepProps) {
  const {whos_included, oldest_age} = healthInsurance;
  const [included, setIncluded] = useState(whos_included.length ? whos_included : [SELF]);
  const [kids, setKids] = useState(childCount);
  const [age, setAge] = useState(String(oldest_age || ''));
  const [isRefused, setIsRefused] = useState(false);
  const hasSpouse = included.includes(SPOUSE);

  function include(member: string, isIn: boolean) {
    if (isIn !== included.includes(member))
      setIncluded(isIn ? [...included, member] : included.filter(other => other !== member));
  }
  function changeAge(text: string) {
    setAge(text);
    setIsRefused(false);
  }
  function goOn() {
    const years = Number.parseInt(age, 10);
    if (hasSpouse && !(years >= YOUNGEST && years <= OLDEST)) return setIsRefused(true);
    onCTAClick({
      childCount: kids,
      healthInsurance: {...healthInsurance, whos_included: included, oldest_age: years || undefined},
    });
  }

  return (
    <SurveyQuestion
      step={WHOS_INCLUDED}
      canContinue={!hasSpouse || !!age}
      onContinue={goOn}
      note={<DidYouKnow />}
    >
      <View style={[a.flexRow, a.gap8, a.mb16]}>
        <SwitchCard label="Self" enabled isDisabled onToggle={() => {}} cardStyles={[a.br13, a.flexOne]} />
        <SwitchCard
          label="Spouse"
          testID="spouse-switch"
          enabled={hasSpouse}
          cardStyles={[a.br13, a.flexOne]}
          onToggle={isOn => {
            include(SPOUSE, isOn);
            changeAge('');
          }}
        />
      </View>
      {hasSpouse && (
        <KvInputBox
          label="What is the oldest member age"
          placeholder="Enter Oldest Member Age"
          testID="textinput-oldest-member"
          keyboardType="number-pad"
          bottomMargin={[a.mt8, a.mb16]}
          value={age}
          onChangeValue={changeAge}
          isError={isRefused}
          suggestMsg={isRefused && <InputInfo message={`Enter age between ${YOUNGEST} and ${OLDEST}`} />}
        />
      )}
      <KidsRow
        label="Kids"
        count={kids}
        onChange={count => {
          setKids(count);
          include(KIDS, count > 0);
        }}
      />
    </SurveyQuestion>
  );
}

const DidYouKnow = () => (
  <View style={[a.alignItemsCenter, a.gap4, a.px16, a.pt8, a.pb12]}>
    <View style={[a.flexRowVerticalCenter, a.gap6]}>
      <RecommendedStar width={14} height={14} />
      <KvSize14Weight520>Did you know</KvSize14Weight520>
    </View>
    <KvSize14Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
      Covering dependents can reduce medical expenses by up to 60%
    </KvSize14Weight440>
  </View>
);
