import {useState} from 'react';
import {ActivityIndicator, Animated, Image, StyleSheet, View} from 'react-native';
import {Circle, Svg} from 'react-native-svg';
import {GreenTick} from '#/components/icons/GreenTick';
import {imageAssets} from '#/components/imageAssets';
import {useLoader} from '#/components/overlay/useLoader';
import {useSpin} from '#/components/overlay/useSpin';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {asPress} from '#/state/presses';
import {useGuard} from '#/state/useGuard';
import {useSavePlan} from '../hooks/useSavePlan';
import {SURVEY_HEADER} from './SurveyQuestion';
import type {SurveyAnswers} from './survey';

const CHECKS = [
  {message: 'Looking beyond employer coverage', after: 1500},
  {message: 'Spotting hidden gaps in your policy', after: 2500},
  {message: 'Suggesting upgrades if needed', after: 3500},
];

/** Saves the answers, and only then opens the result, which would otherwise judge the previous answers. */
export function InsuranceSurveyResultsLoader({
  answers,
  onFailure,
}: {
  answers: SurveyAnswers;
  onFailure: () => void;
}) {
  const guard = useGuard({inBackground: true});
  const {save} = useSavePlan();
  const [isSaved, setIsSaved] = useState(false);
  useLoader(!isSaved);
  useOnMount(() => {
    const isCurrent = guard.begin();
    asPress(() => save({newFormData: answers})).then(isStored => {
      if (!isCurrent()) return;
      if (isStored) setIsSaved(true);
      else onFailure();
    });
  });
  return (
    <AppLayout
      hideScreenTitle
      customNavigationOptions={SURVEY_HEADER}
      contentContainerStyle={[a.alignItemsCenter, a.justifyContentCenter]}
    >
      {isSaved && <Review />}
    </AppLayout>
  );
}

function Review() {
  const navigation = useStackNavigation();
  const [done, setDone] = useState(0);
  useOnMount(() => {
    const timers = CHECKS.map(({after}, place) =>
      setTimeout(() => {
        setDone(place + 1);
        if (place === CHECKS.length - 1 && navigation.isFocused())
          navigation.navigate('financial_planning_insurance_summary');
      }, after),
    );
    return () => timers.forEach(clearTimeout);
  });
  return (
    <>
      <View style={[styles.picture, a.alignItemsCenter, a.justifyContentCenter]}>
        {done < CHECKS.length && <Orbit />}
        <Image source={imageAssets.insuredEnough} resizeMode="contain" style={{width: 130, height: 130}} />
      </View>
      <View style={[a.gap12, a.mt24, a.mb32]}>
        <KvSize25Weight600 textAlign="center">Hold Tight!</KvSize25Weight600>
        <KvSize14Weight440 textAlign="center" color={TypographyColors.weak}>
          We're reviewing your coverage.
        </KvSize14Weight440>
      </View>
      <View style={[a.gap16, a.mb40]}>
        {CHECKS.map(({message}, place) => (
          <View key={message} style={[a.flexRowVerticalCenter, a.gap8]}>
            <View style={styles.mark}>
              {place < done ? (
                <GreenTick />
              ) : (
                <ActivityIndicator color={baseColors.gray_500} style={{transform: [{scale: 0.6}]}} />
              )}
            </View>
            <KvSize15Weight440 color={place < done ? TypographyColors.bold : TypographyColors.weak}>
              {message}
            </KvSize15Weight440>
          </View>
        ))}
      </View>
    </>
  );
}

const Orbit = () => (
  <Animated.View style={[StyleSheet.absoluteFill, useSpin()]}>
    <Svg width={220} height={220} fill="none" strokeWidth={3}>
      <Circle cx={110} cy={110} r={104} stroke={baseColors.gray_300} />
      <Circle
        cx={110}
        cy={110}
        r={104}
        stroke={baseColors.green_600}
        strokeDasharray="110 545"
        strokeLinecap="round"
      />
    </Svg>
  </Animated.View>
);

const styles = StyleSheet.create({
  picture: {width: 220, height: 220},
  mark: {width: 20, height: 20, alignItems: 'center', justifyContent: 'center'},
});
