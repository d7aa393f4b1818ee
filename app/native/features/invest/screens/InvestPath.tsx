import {CommonActions} from '@react-navigation/native';
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {RecommendedStar} from '#/components/icons/RecommendedStar';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {KvSize18Weight600} from '#/components/primary/vantile/typography';
import {INVEST, RECOMMENDED_PREFILL} from '#/domain/investConstants';
import {ALA_CARTE} from '#/domain/offeringConstants';
import {invalidateStore} from '#/features/funds/diySlice';
import {PlanLabel} from '#/features/offerings/components/PlanLabel';
import {ProjectGenesisOfferingDescription} from '#/features/offerings/descriptions';
import {
  getNextRoutes,
  INVEST_DIY_PATH,
  INVEST_GUIDED_PATH,
  INVEST_KV_RECOMMENDED_PATH,
} from '#/features/offerings/nextRoutes';
import {PlotlineWidget} from '#/services/analytics/widgets';
import {PROJECT_GENESIS} from '#/services/experiments';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch} from '#/state/store';
import {investActions} from '../investMfSlice';

/** The rating of the funds that the service recommends. */
const RECOMMENDED_RANK = 5;

const PATH_PARAMS = {
  [INVEST_GUIDED_PATH]: {
    offeringCode: ALA_CARTE,
    offeringTemplate: ALA_CARTE,
    skipFundSplitScreen: false,
    skipAmountScreen: false,
    skip_payment: false,
    skip_recommendation: false,
  },
  [INVEST_KV_RECOMMENDED_PATH]: {isInvestDIY: true, source: PROJECT_GENESIS, kovantraRank: RECOMMENDED_RANK},
  [INVEST_DIY_PATH]: {isInvestDIY: true, source: PROJECT_GENESIS},
};

type Path = keyof typeof PATH_PARAMS;

function optionOf(key: Path) {
  const {icon, label, subLabel} = ProjectGenesisOfferingDescription[key];
  return {
    key,
    label: (
      <PlanLabel icon={icon} title={label}>
        {subLabel}
      </PlanLabel>
    ),
  };
}

const ADVISED = [optionOf(INVEST_GUIDED_PATH)];
const OWN = [optionOf(INVEST_KV_RECOMMENDED_PATH), optionOf(INVEST_DIY_PATH)];

/** Asks somebody without plans how the portfolio is to be built. */
export function InvestPath({navigation}: ScreenProps<'invest_path'>) {
  const dispatch = useAppDispatch();
  const [chosen, setPathSelection] = useState<{key: Path}>();

  function handleGoToInvestPath() {
    if (!chosen) return;
    if (chosen.key === INVEST_GUIDED_PATH) {
      dispatch(investActions.setIsInvestDiy(false));
    } else {
      dispatch(invalidateStore());
      dispatch(investActions.invalidate());
    }
    const params = {
      flow: INVEST,
      title: 'Invest',
      recommended: RECOMMENDED_PREFILL,
      ...PATH_PARAMS[chosen.key],
    };
    navigation.dispatch(CommonActions.navigate(getNextRoutes(params, INVEST), params));
  }

  const next = {
    label: 'Continue',
    testID: 'button-path-continue',
    disabled: !chosen,
    onPress: handleGoToInvestPath,
  };
  return (
    <AppLayout
      screenHeading="Invest"
      title="How would you like to invest?"
      footerSection={<KvFooterButton alignment="column" buttonActions={[next]} />}
    >
      <View accessible role="heading" style={styles.heading}>
        <RecommendedStar width={16} height={16} />
        <KvSize18Weight600 isParagraph>Kovantra advised portfolio</KvSize18Weight600>
      </View>
      <KvRadioGroup options={ADVISED} selectedOption={chosen} onClickHandler={setPathSelection} />
      <View style={styles.divider}>
        <KvDividerHorizontal dividerColor={baseColors.gray_300} />
      </View>
      <View accessible role="heading" style={styles.heading}>
        <KvSize18Weight600 isParagraph>Create your own portfolio</KvSize18Weight600>
      </View>
      <KvRadioGroup options={OWN} selectedOption={chosen} onClickHandler={setPathSelection} />
      <PlotlineWidget id="choose_to_invest_1" />
    </AppLayout>
  );
}

const styles = StyleSheet.create({
  heading: {flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 8, paddingVertical: 16},
  divider: {paddingHorizontal: 8, paddingVertical: 8},
});
