import {useNavigation} from '@react-navigation/native';
import {LinearGradient} from 'expo-linear-gradient';
import type {ReactNode} from 'react';
import {Easing, Image, StyleSheet, View} from 'react-native';
import {ArrowDown} from '#/components/icons/ArrowDown';
import {ArrowRight} from '#/components/icons/ArrowRight';
import {ArrowUp} from '#/components/icons/ArrowUp';
import {VoiceRecommended} from '#/components/icons/VoiceRecommended';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvTypographyBase} from '#/components/primary/vantile/KvTypographyBase';
import {useDeviceInsets} from '#/components/primary/vantile/layout/useScreenInsets';
import {
  KvSize14Weight520,
  KvSize16Weight460,
  KvSize16Weight520,
  KvSize20Weight600,
  KvSize25Weight600,
  TypographyColors,
  textStyles,
} from '#/components/primary/vantile/typography';
import {useColumnSize} from '#/platform/column';
import {useOnMount} from '#/state/hooks';
import {EquityExposureEvents} from '../events';
import {
  AssetAllocationStrategiesAnimation,
  GreaterPotentialLossesAnimation,
  VolatileAnimation,
} from './animations';
import {
  getDesiredShares,
  STRATEGY_CHOICE,
  useAssetClassPercentages,
  useChosenStrategy,
  useEquityExcess,
} from './equityExposure';
import {useProgress} from './useProgress';

const {white, white500, white600, white850} = TypographyColors;

/** Why too much equity is a risk, and what to do about it. */
export const EQUITY_EXPOSURE_STORIES = [StoryOne, StoryTwo, StoryThree, StoryFour, StoryFive, StorySix];

function StoryOne() {
  const progress = useProgress();
  const turned = (from: number, to: number) => ({
    transform: [{rotate: `${from + (to - from) * progress}deg`}],
  });
  // Smaller on a narrow phone, where the corners would leave the screen.
  const scale = Math.min(1, useColumnSize().width / 370);
  return (
    <Page count={1} step="introduction">
      <View style={a.alignCenter}>
        <View style={[styles.squares, {transform: [{scale}]}]}>
          <LinearGradient
            colors={[baseColors.blue_600, '#D92BD9']}
            style={[styles.square, {width: 272, height: 272}, turned(14, 19)]}
          />
          <LinearGradient
            colors={[baseColors.orange_gradient_start, baseColors.deep_orange]}
            style={[styles.square, {width: 260, height: 260}, turned(5, 2)]}
          />
          <Heading maxWidth={200}>Is your portfolio having the right balance?</Heading>
        </View>
      </View>
      <View style={[a.flexRowVerticalCenter, a.alignSelfEnd, a.gap12]}>
        <KvSize16Weight520 color={white}>Let's find out</KvSize16Weight520>
        <Badge size={44}>
          <ArrowRight fill={white} />
        </Badge>
      </View>
    </Page>
  );
}

function StoryTwo() {
  return (
    <Page count={2} step="market volatile">
      <View style={[a.flexOne, a.justifyContentCenter, styles.fullWidth]}>
        <KvSize20Weight600 textAlign="center" color={white}>
          Market is
        </KvSize20Weight600>
        <VolatileAnimation />
      </View>
      <View style={styles.explanation}>
        <KvSize16Weight520 isParagraph textAlign="center" color={white}>
          Market volatility in your portfolio is driven by equity. Let's check if your portfolio has the right
          balance of equity.
        </KvSize16Weight520>
      </View>
    </Page>
  );
}

const EASE_OUT = Easing.out(Easing.quad);

function StoryThree() {
  const {equityPercent, isAboveUsual, isTooHigh} = useEquityExcess();
  const {bottom} = useDeviceInsets();
  const level = 75 * useProgress(2000, EASE_OUT) - 3 * useProgress(2000, undefined, 2000);
  return (
    <View style={a.flexOne}>
      <View style={[styles.fill, !isTooHigh && styles.calm, {top: `${100 - level}%`, bottom: -bottom}]} />
      <Page count={3} step="current equity exposure">
        <Heading maxWidth={287}>
          {isTooHigh
            ? 'Your equity exposure is above the desired range.'
            : 'Your equity exposure is not above the desired range.'}
        </Heading>
        <View style={[a.mtAuto, a.alignSelfEnd, a.gap8]}>
          <KvTypographyBase
            fontFamily={textStyles.KvSize38Weight600.fontFamily}
            fontSize={48}
            textAlign="right"
            color={white}
          >
            {`${equityPercent}%`}
          </KvTypographyBase>
          {isAboveUsual && <KvSize16Weight520 color={white850}>Try lowering it below 70%.</KvSize16Weight520>}
        </View>
      </Page>
    </View>
  );
}

function StoryFour() {
  return (
    <Page count={4} step="illustration">
      <Heading maxWidth={280} note="Let's take an example of a portfolio when the market is down by 30%">
        Having a high exposure to equities can lead to greater potential losses.
      </Heading>
      <GreaterPotentialLossesAnimation />
    </Page>
  );
}

function StoryFive() {
  const {equityPercent, equityDebt, equityGold} = useAssetClassPercentages();
  const strategy = useChosenStrategy();
  const {equity, debt, gold} = getDesiredShares(strategy);
  return (
    <Page count={5} step="target exposure">
      <Heading maxWidth={280}>Let's look at your asset allocation and what's recommended.</Heading>
      <View style={[styles.panel, a.mt16]}>
        <View style={styles.row}>
          {['', 'Current', strategy ? 'Target' : 'Desired'].map(title => (
            <View key={title} style={a.flexOne}>
              <KvSize14Weight520 color={white600}>{title}</KvSize14Weight520>
            </View>
          ))}
        </View>
        <ShareRow name="Equity" current={equityPercent} desired={equity} />
        <ShareRow name="Debt" current={equityDebt} desired={debt} />
        <ShareRow name="Gold" current={equityGold} desired={gold} />
      </View>
    </Page>
  );
}

function ShareRow({name, current, desired}: {name: string; current: number; desired: number}) {
  const opacity = useProgress();
  return (
    <View testID="share-row" style={[styles.row, styles.divided]}>
      <View style={a.flexOne}>
        <KvSize16Weight520 color={white}>{name}</KvSize16Weight520>
      </View>
      <View style={a.flexOne}>
        <KvSize20Weight600 color={white}>{`${current}%`}</KvSize20Weight600>
      </View>
      <View style={[a.flexOne, a.flexRowVerticalCenter, a.gap6]}>
        <KvSize20Weight600 color={white}>{`${desired}%`}</KvSize20Weight600>
        {current !== desired && (
          <View role="img" aria-label={current > desired ? 'Lower' : 'Higher'} style={{opacity}}>
            {current > desired ? <ArrowDown width={14} height={14} /> : <ArrowUp />}
          </View>
        )}
      </View>
    </View>
  );
}

const ADVICE = [
  'Align Your Future SIPs with Your Growth Strategy.',
  'Adopt leveling approach to help your portfolio reach its target allocation.',
  'Get expert guidance—our team is here to answer your queries.',
];

function StorySix() {
  const navigation = useNavigation();
  const strategy = useChosenStrategy();
  const progress = useProgress();

  function close() {
    if (!navigation.isFocused()) return;
    navigation.goBack();
    if (!strategy) navigation.navigate('asset_allocation_activation', STRATEGY_CHOICE);
  }
  return (
    <Page count={6} step="time to act">
      {strategy ? (
        <View style={styles.advice}>
          <Image source={imageAssets.expertImages} resizeMode="contain" style={styles.experts} />
          <Heading maxWidth={335}>Get advice from our experts to align your portfolio.</Heading>
          <View style={styles.panel}>
            {ADVICE.map((text, place) => (
              <View key={text} style={[styles.row, a.py12, place > 0 && styles.divided]}>
                <Badge size={32}>
                  <VoiceRecommended fill={white} />
                </Badge>
                <KvSize16Weight460 isParagraph color={white}>
                  {text}
                </KvSize16Weight460>
              </View>
            ))}
          </View>
        </View>
      ) : (
        <>
          <Heading
            maxWidth={280}
            note={"Let's fix your asset allocation.\nGet a strategy that best suits you."}
          >
            Time to act.
          </Heading>
          <View style={[a.flexOne, a.justifyContentCenter, a.alignSelfStretch]}>
            <AssetAllocationStrategiesAnimation />
          </View>
        </>
      )}
      <View style={[a.alignSelfStretch, {transform: [{translateY: 100 * (1 - progress)}]}]}>
        <KvButton variant="tertiaryWhite" onPress={close}>
          {`${strategy ? 'Continue' : 'Choose a Growth Strategy'} →`}
        </KvButton>
      </View>
    </Page>
  );
}

function Page({count, step, children}: {count: number; step: string; children: ReactNode}) {
  useOnMount(() => EquityExposureEvents.onLoad.story(count, step));
  return <View style={styles.page}>{children}</View>;
}

const Heading = ({maxWidth, note, children}: {maxWidth: number; note?: string; children: string}) => (
  <View style={[a.gap12, {maxWidth}]}>
    <View accessible role="heading">
      <KvSize25Weight600 isParagraph textAlign="center" color={white}>
        {children}
      </KvSize25Weight600>
    </View>
    {!!note && (
      <KvSize14Weight520 isParagraph textAlign="center" color={white500}>
        {note}
      </KvSize14Weight520>
    )}
  </View>
);

const Badge = ({size, children}: {size: number; children: ReactNode}) => (
  <View
    style={[a.bgGray800, a.br50, a.alignItemsCenter, a.justifyContentCenter, {width: size, height: size}]}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({
  // Starts below the close button.
  page: {flex: 1, alignItems: 'center', gap: 20, padding: 20, paddingTop: 52, overflow: 'hidden'},
  fullWidth: {alignSelf: 'stretch', marginHorizontal: -20},
  squares: {width: 350, height: 350, alignItems: 'center', justifyContent: 'center'},
  square: {position: 'absolute', borderRadius: 12},
  explanation: {maxWidth: 247, paddingBottom: 12},
  fill: {position: 'absolute', left: 0, right: 0, marginTop: 36, backgroundColor: '#F52431'},
  calm: {backgroundColor: baseColors.green_600},
  panel: {alignSelf: 'stretch', borderRadius: 14, backgroundColor: baseColors.dark_charcoal},
  row: {flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 20},
  divided: {borderTopWidth: 1, borderTopColor: baseColors.gray_800},
  advice: {flex: 1, width: '100%', maxWidth: 335, alignItems: 'center', justifyContent: 'center', gap: 16},
  experts: {width: 200, height: 120, flexShrink: 1},
});
