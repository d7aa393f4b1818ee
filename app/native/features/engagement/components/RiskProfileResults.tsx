import {useNavigation} from '@react-navigation/native';
import {useLayoutEffect} from 'react';
import {StyleSheet, View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {OverRiddenBackButton} from '#/components/primary/vantile/buttons/OverRiddenBackButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useOnMount} from '#/state/hooks';
import type {Routes} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {riskProfileEvents} from '../survey/riskProfileEvents';
import {
  ABILITY_HML_CONTENT,
  calculateGridIndex,
  RISK_PROFILER,
  SURVEY_TYPE_FROM_PATH,
  WILLINGNESS_HML_CONTENT,
} from '../survey/survey';
import {surveyActions} from '../survey/surveySlice';
import {RiskProfileGrid} from './RiskProfileGrid';

const LEVELS = ['LOW', 'MEDIUM', 'HIGH'];

/** The investor's profile from an earlier survey. */
export function RiskProfileResults({offeringCode, offeringTemplate, flow}: NonNullable<Routes['survey']>) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const score = useAppSelector(state => state.survey.surveyResults.score) ?? {};

  useLayoutEffect(() => {
    if (!offeringTemplate || flow === 'asset_allocation') return;
    const backToStrategies = () =>
      navigation.navigate('asset_allocation_activation', {offeringCode, offeringTemplate, flow});
    navigation.setOptions({
      headerLeft: () => <OverRiddenBackButton isCustomBackEnabled navigateToCustomBack={backToStrategies} />,
    });
  }, [navigation, offeringCode, offeringTemplate, flow]);
  useOnMount(() => riskProfileEvents.onLoad.riskProfilePvEvents(score));

  const [retake] = useOnePress(async () =>
    dispatch(
      surveyActions.getSurveyQuestions({surveyType: SURVEY_TYPE_FROM_PATH[RISK_PROFILER], retake: true}),
    ),
  );

  return (
    <AppLayout
      hideScreenTitle
      footerSection={
        <KvFooterButton
          buttonActions={[
            {
              label: 'Reassess risk profile',
              testID: 'reassess-risk-profile',
              variant: 'tertiary',
              onPress: retake,
            },
          ]}
        />
      }
    >
      <View style={[styles.panel, atomicStyles.edgeToEdge]}>
        <View accessible role="heading" style={atomicStyles.alignSelfStart}>
          <KvSize25Weight600 isParagraph>Your Risk Profile</KvSize25Weight600>
        </View>
        <RiskProfileGrid gridIndex={calculateGridIndex(score)} />
      </View>
      <Level title="Your ability to take risk" level={score.ability} texts={ABILITY_HML_CONTENT} />
      <Level
        title="Your willingness to take risk"
        level={score.willingness}
        texts={WILLINGNESS_HML_CONTENT}
      />
    </AppLayout>
  );
}

function Level({title, level = '', texts}: {title: string; level?: string; texts: Record<string, string>}) {
  return (
    <View style={styles.card}>
      <KvSize16Weight520 color={TypographyColors.weak}>{title}</KvSize16Weight520>
      <View style={atomicStyles.gap12}>
        {!!level && <KvSize16Weight520 textTransform="capitalize">{level}</KvSize16Weight520>}
        <View style={atomicStyles.flexRow}>
          {LEVELS.map(name => (
            <View
              key={name}
              style={[
                styles.segment,
                name === 'LOW' && styles.left,
                name === 'MEDIUM' && atomicStyles.mx4,
                name === 'HIGH' && styles.right,
                name === level && styles.lit,
              ]}
            />
          ))}
        </View>
      </View>
      {texts[level] && (
        <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
          {texts[level]}
        </KvSize15Weight440>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {backgroundColor: baseColors.white, alignItems: 'center', gap: 24, padding: 20},
  card: {backgroundColor: baseColors.white, borderRadius: 14, padding: 16, marginTop: 12, gap: 16},
  segment: {flex: 1, height: 12, backgroundColor: baseColors.gray_100},
  left: {borderTopLeftRadius: 12, borderBottomLeftRadius: 12},
  right: {borderTopRightRadius: 12, borderBottomRightRadius: 12},
  lit: {backgroundColor: baseColors.orange_600},
});
