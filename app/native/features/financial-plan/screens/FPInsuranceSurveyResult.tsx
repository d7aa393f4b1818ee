import {useEffect, useState} from 'react';
import {Animated, Easing, Image, ScrollView, StyleSheet, View} from 'react-native';
import {ErrorSolid} from '#/components/icons/ErrorSolid';
import {GreenTick} from '#/components/icons/GreenTick';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {
  KvSize15Weight460,
  KvSize16Weight520,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useStepBack} from '#/components/useStepBack';
import {getStoredAnswers} from '#/features/planner/plan/answers';
import {nativeDriver} from '#/platform/nativeDriver';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {useAppSelector} from '#/state/store';
import {insuranceSurveyEvents} from '../events';
import {useIsSmallPhone} from '../hooks/useIsSmallPhone';
import {useOpenPlan} from '../hooks/useOpenPlan';
import {type Finding, verdictOn} from '../insurance/findings';
import {LeadToPlan} from '../insurance/LeadToPlan';
import {StarHeading} from '../insurance/StarHeading';

const VERDICT_ALONE = 1500;

export function FPInsuranceSurveyResult() {
  const answers = useAppSelector(getStoredAnswers);
  const verdict = verdictOn(answers);
  useStepBack({left: 'none', canSwipe: false});
  if (!answers) return <LeadToPlan />;
  return verdict ? <Result {...verdict} /> : <LeadToSurvey />;
}

function LeadToSurvey() {
  const navigation = useStackNavigation();
  useOnMount(() => navigation.replace('financial_planning_insurance_survey'));
  return null;
}

function Result({findings, isSufficient}: {findings: Finding[]; isSufficient: boolean}) {
  const navigation = useStackNavigation();
  const openPlan = useOpenPlan();
  const [isRevealed, setIsRevealed] = useState(false);
  const [shown] = useState(() => new Animated.Value(0));
  const hand = useIsSmallPhone() ? 90 : 180;
  const word = isSufficient ? 'sufficient' : 'not sufficient';

  useOnMount(() => {
    insuranceSurveyEvents.onLoad.fpInsuranceSummaryPV({insurance_coverage: word});
    const timer = setTimeout(() => setIsRevealed(true), VERDICT_ALONE);
    return () => clearTimeout(timer);
  });
  useEffect(() => {
    if (!isRevealed) return;
    const reveal = Animated.timing(shown, {
      toValue: 1,
      duration: 800,
      easing: Easing.out(Easing.ease),
      useNativeDriver: nativeDriver,
    });
    reveal.start();
    return () => reveal.stop();
  }, [isRevealed, shown]);

  return (
    <View style={[a.flexOne, a.bgKvLight, a.overflowHidden]}>
      {!isRevealed && (
        <Image
          source={isSufficient ? imageAssets.backgroundSuccess : imageAssets.backgroundFailure}
          resizeMode="cover"
          style={[StyleSheet.absoluteFill, a.fullWidth, a.fullHeight]}
        />
      )}
      <SContainerView noHeaderMargin>
        <ScrollView
          tabIndex={0}
          contentContainerStyle={[a.flexGrowOne, a.alignItemsCenter, a.justifyContentCenter, a.py16]}
        >
          <Image
            source={isSufficient ? imageAssets.successHandSign : imageAssets.failureHandSign}
            style={{width: hand, height: hand}}
          />
          <KvSize25Weight600 isParagraph textAlign="center">
            Your health coverage is
          </KvSize25Weight600>
          <View style={[a.br13, a.px16, a.py6, a.mt8, isSufficient ? a.bgGreen200 : a.bgRed200]}>
            <KvSize25Weight600 isParagraph>{word}</KvSize25Weight600>
          </View>
          <Animated.View style={[a.mt32, a.gap16, {width: '90%', opacity: shown}]}>
            <StarHeading>What We Found</StarHeading>
            <View style={[a.bgWhite, a.cardContainer, a.gap16]}>
              {findings.map(finding => (
                <FindingRow key={finding.title} {...finding} />
              ))}
            </View>
          </Animated.View>
        </ScrollView>
        {/* Takes up its space even while hidden, so that the result above doesn't move. */}
        <Animated.View
          style={[
            a.mx12,
            {
              minHeight: 128,
              transform: [{translateY: shown.interpolate({inputRange: [0, 1], outputRange: [100, 0]})}],
            },
          ]}
        >
          {isRevealed && (
            <KvFooterButton
              alignment="column"
              buttonActions={[
                {
                  label: 'Retake Survey',
                  variant: 'tertiary',
                  testID: 'recommendation-footer',
                  onPress: () => navigation.navigate('financial_planning_insurance_survey', {retake: true}),
                },
                {
                  label: isSufficient ? 'Continue to Financial planning' : 'View Recommendations',
                  testID: 'recommendation-footer',
                  onPress: isSufficient
                    ? openPlan
                    : () => navigation.navigate('financial_planning_insurance_recommendation'),
                },
              ]}
            />
          )}
        </Animated.View>
      </SContainerView>
    </View>
  );
}

const FindingRow = ({isSuccess, title, description}: Finding) => (
  <View style={[a.flexRow, a.gap12]}>
    <View style={a.pt2}>
      {isSuccess ? <GreenTick /> : <ErrorSolid width={18} height={18} fill={baseColors.red_600} />}
    </View>
    <View style={[a.flexOne, a.gap4]}>
      <KvSize16Weight520 isParagraph>{title}</KvSize16Weight520>
      <KvSize15Weight460 isParagraph color={TypographyColors.weak}>
        {description}
      </KvSize15Weight460>
    </View>
  </View>
);
