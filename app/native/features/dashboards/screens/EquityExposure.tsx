import dayjs from 'dayjs';
import {LinearGradient} from 'expo-linear-gradient';
import {type ReactNode, useEffect, useEffectEvent, useRef, useState} from 'react';
import type {ImageSourcePropType} from 'react-native';
import {Image, StyleSheet, View} from 'react-native';
import {CircleCheck} from '#/components/icons/CircleCheck';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize16Weight520,
  KvSize38Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {Skeleton} from '#/components/Skeleton';
import {API_RETRY_COUNT} from '#/domain/numbers';
import {ALA_CARTE} from '#/domain/offeringConstants';
import {useAddFunds} from '#/features/external-assets/importing/useAddFunds';
import {getStrategyIllustrations} from '#/features/invest/strategies/strategy';
import {strategyInvestorId} from '#/features/invest/strategies/useStrategies';
import {getSelectedAssetAllocation, isStrategy} from '#/features/offerings/strategies/assetAllocationSlice';
import {quietly} from '#/services/quietly';
import {setContactUsModalOpen} from '#/state/contactUsSlice';
import {useOnFocus, useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {dispatch, getState, useAppSelector} from '#/state/store';
import {EquityExposureEvents} from '../events';
import {Caption} from '../insights/InsightCard';
import {STRATEGY_CHOICE, useChosenStrategy, useEquityExcess} from '../stories/equityExposure';
import {EQUITY_EXPOSURE_STORIES} from '../stories/equityStories';

const {header_gradient_1, header_gradient_2, header_gradient_3, bg} = baseColors;
/** Continues the header's colours, and fades into the page's background. */
const ALERT = [header_gradient_1, header_gradient_2, header_gradient_3, bg] as const;
const ALERT_HEIGHT = 250;

/** Whether the service has answered. A plan's page that closes meanwhile makes the store drop the answer: then it's asked again. */
async function loadChosen(isInFront: () => boolean): Promise<boolean> {
  const plan = {offeringTemplate: ALA_CARTE, currentInvestorId: strategyInvestorId()};
  const answer = await quietly(() => dispatch(getSelectedAssetAllocation(plan)));
  if (!getSelectedAssetAllocation.fulfilled.match(answer)) return false;
  const isDropped =
    isStrategy(answer.payload.data) && !getState().assetAllocation.selectedAssetAllocation && isInFront();
  return isDropped ? loadChosen(isInFront) : true;
}

/** Warns that equity is too large a part of the wealth, and offers three remedies. */
export function EquityExposure({navigation, route}: ScreenProps<'equity_exposure'>) {
  const {equityPercent, isTooHigh} = useEquityExcess();
  const strategy = useChosenStrategy();
  const mayAsk = useAppSelector(
    state => state.assetAllocation.assetAllocationApiRetryCount < API_RETRY_COUNT,
  );
  const updateExternalInvestment = useAddFunds();

  const showStory = () => navigation.navigate('story_page', {stories: EQUITY_EXPOSURE_STORIES});
  const navigateToSelectStrategy = () => navigation.navigate('asset_allocation_activation', STRATEGY_CHOICE);

  const [load, setLoad] = useState<'waits' | 'failed' | 'done'>('waits');
  async function loadStrategy() {
    setLoad('waits');
    setLoad((await loadChosen(navigation.isFocused)) ? 'done' : 'failed');
  }

  // A plan's page above this one forgets all strategies when it has gone, which is after this one comes to the front.
  const isKnown = !!strategy;
  const wasKnown = useRef(isKnown);
  const follow = useEffectEvent(() => {
    if (wasKnown.current && !isKnown && navigation.isFocused()) loadStrategy();
    wasKnown.current = isKnown;
  });
  useEffect(() => follow(), [isKnown]);

  useOnFocus(() => {
    if (!strategy && mayAsk) loadStrategy();
    else if (!strategy) setLoad('failed');
    // The choice of a strategy forgets the saved one, and may be left before it is there again.
    return () => setLoad('waits');
  });
  useOnMount(() => {
    if (route.params?.showStoryOnPageLoad) showStory();
    EquityExposureEvents.onLoad.portfolioEquityAlertDetails(`${equityPercent}%`);
  });

  function seeWhy() {
    EquityExposureEvents.onClick.seeWhy();
    showStory();
  }
  return (
    <AppLayout
      hideScreenTitle
      noHeaderMargin
      headerTransparent={false}
      headerBackgroundColor={header_gradient_1}
      contentContainerStyle={a.gap16}
    >
      <LinearGradient colors={ALERT} locations={[0, 0.24, 0.46, 1]} style={styles.alert} />
      <View style={[a.alignItemsCenter, a.gap8, a.pt4]}>
        <KvSize38Weight600 color={TypographyColors.white}>{`${equityPercent}%`}</KvSize38Weight600>
        <KvSize15Weight520 color={TypographyColors.white}>Equity in your portfolio.</KvSize15Weight520>
      </View>
      <View style={styles.advice}>
        <KvSize15Weight440 isParagraph textAlign="center" color={TypographyColors.bold}>
          {isTooHigh
            ? "Your portfolio's equity exposure exceeds the recommended range. We suggest reducing it for better balance."
            : "Your portfolio's equity exposure does not exceed the recommended range."}
        </KvSize15Weight440>
      </View>
      <KvButton variant="tertiaryWhite" onPress={seeWhy}>
        See Why
      </KvButton>
      <View style={[a.edgeToEdge, a.divider, a.my8]} />
      <View accessible role="heading" style={a.px8}>
        <KvSize15Weight520 color={TypographyColors.base}>Other Allocations</KvSize15Weight520>
      </View>
      <View style={[a.cardContainer, a.bgWhite, a.gap16]}>
        <Step title="1. Get a strategy that suits you" isDone={!!strategy}>
          {strategy ? (
            <View style={[a.bgGray50, a.br12, a.pa12]}>
              <Illustrated by={getStrategyIllustrations(strategy.code)} isBanner>
                <KvSize16Weight520 isParagraph>{strategy.name}</KvSize16Weight520>
                {!!strategy.strategy_adopted_date && (
                  <Caption>{`Last Updated, ${dayjs(strategy.strategy_adopted_date).format('MMM YYYY')}`}</Caption>
                )}
                <Link onPress={navigateToSelectStrategy}>Reassess</Link>
              </Illustrated>
            </View>
          ) : load === 'waits' ? (
            <Skeleton height={60} />
          ) : load === 'failed' ? (
            <View role="alert">
              <Caption>We couldn’t load your strategy.</Caption>
              <Link onPress={loadStrategy}>Try again</Link>
            </View>
          ) : (
            <Illustrated by={imageAssets.growthStrategyImages}>
              <Caption>Get a personalised strategy to balance your allocation.</Caption>
              <Link onPress={navigateToSelectStrategy}>Select a strategy</Link>
            </Illustrated>
          )}
        </Step>
        <View style={a.dividerGray100} />
        <Step title="2. Update external investments">
          <Illustrated by={imageAssets.externalInvestmentZeroState}>
            <Caption>Keep your investments updated with Kovantra for accurate recommendations.</Caption>
            <Link onPress={updateExternalInvestment}>Sync Investment</Link>
          </Illustrated>
        </Step>
        <View style={a.dividerGray100} />
        <Step title="3. Reach out to us">
          <Illustrated by={imageAssets.mobileHand}>
            <Caption>
              We'll analyse your current allocation and provide a tailored plan to get you back on track.
            </Caption>
          </Illustrated>
        </Step>
        <KvButton disabled={!strategy} onPress={() => dispatch(setContactUsModalOpen(true))}>
          Reach out to us
        </KvButton>
      </View>
    </AppLayout>
  );
}

const Step = ({title, isDone, children}: {title: string; isDone?: boolean; children: ReactNode}) => (
  <View style={a.gap8}>
    <View style={[a.flexRowVerticalCenter, a.gap8]}>
      <KvSize16Weight520 isParagraph>{title}</KvSize16Weight520>
      {isDone && <CircleCheck stroke={baseColors.green_600} />}
    </View>
    {children}
  </View>
);

const Illustrated = ({
  by,
  isBanner,
  children,
}: {
  by?: ImageSourcePropType;
  isBanner?: boolean;
  children: ReactNode;
}) => (
  <View style={[a.flexRowVerticalCenter, a.gap12]}>
    <View style={[a.flexOne, a.gap4]}>{children}</View>
    {!!by && <Image source={by} resizeMode={isBanner ? 'cover' : 'contain'} style={styles.illustration} />}
  </View>
);

const Link = ({children, onPress}: {children: string; onPress: () => void}) => (
  <KvPressable role="button" hitSlop={8} style={[a.alignSelfStart, a.py8]} onPress={onPress}>
    <KvSize16Weight520 color={TypographyColors.primary}>{children}</KvSize16Weight520>
  </KvPressable>
);

const styles = StyleSheet.create({
  alert: {position: 'absolute', top: 0, left: 0, right: 0, height: ALERT_HEIGHT},
  advice: {maxWidth: 300, alignSelf: 'center', marginTop: 40},
  illustration: {width: 72, height: 72, borderRadius: 10},
});
