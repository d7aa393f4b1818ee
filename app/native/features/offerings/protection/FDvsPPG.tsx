import {LinearGradient} from 'expo-linear-gradient';
import {type ReactNode, useRef, useState} from 'react';
import {Image, View} from 'react-native';
import {DownTrend} from '#/components/icons/DownTrend';
import {RecommendedStar} from '#/components/icons/RecommendedStar';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvSegmentControl} from '#/components/primary/vantile/choices/KvSegmentControl';
import {Dot} from '#/components/primary/vantile/Dot';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {Wheel} from '#/components/primary/vantile/pickers/Wheel';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize14Weight440,
  KvSize14Weight520,
  KvSize16Weight440,
  KvSize16Weight520,
  KvSize18Weight600,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {withdrawStyles} from '#/components/primary/vantile/withdrawStyles';
import type {OfferingDetails} from '#/features/portfolio/wealth/plans';
import {useColumnSize} from '#/platform/column';
import {planEvents} from '../planEvents';
import {
  AMOUNT_OPTIONS,
  type AmountLabel,
  amountCode,
  FD_VS_PPG_TABS,
  FIVE_LAKHS,
  FIVE_YEARS,
  outcomeVerb,
  PPG_CALCULATOR,
  RETURNS,
  TAXES,
  YEAR_OPTIONS,
  type YearsLabel,
  yearsCode,
} from './calculator';
import {FDvsPPGBreakDown} from './FDvsPPGBreakDown';

const CHARTS = {
  '5 L:5 Years': imageAssets.ppg5Lvs5Y,
  '5 L:10 Years': imageAssets.ppg5Lvs10Y,
  '10 L:5 Years': imageAssets.ppg10Lvs5Y,
  '10 L:10 Years': imageAssets.ppg10Lvs10Y,
};

const {gray_300, gray_400, white, ppg_purple, ppg_light, tomato_600} = baseColors;

/** What a fixed deposit and the principal-protection plan leave after tax. */
export function FDvsPPG({offeringDetails}: {offeringDetails: OfferingDetails | null}) {
  const [amount, setAmount] = useState<AmountLabel>(FIVE_LAKHS);
  const [years, setYears] = useState<YearsLabel>(FIVE_YEARS);
  const [tab, setTab] = useState(RETURNS);
  const [sheet, setSheet] = useState<'breakdown' | 'amount' | 'years'>();
  const isTaxTab = tab === TAXES;
  const key = `${amount}:${years}` as const;
  const {ppg} = PPG_CALCULATOR[key];
  const planName = offeringDetails?.template?.name;
  const close = () => setSheet(undefined);

  function changeTab(place: number) {
    const next = FD_VS_PPG_TABS[place];
    if (!next || next === tab) return;
    setTab(next);
    planEvents.onLoad.calculatorInteractionClick(planName, next.eventLabel, 'tab switch');
  }

  function compare(nextAmount: AmountLabel, nextYears: YearsLabel, input: string) {
    planEvents.onLoad.ppgCompare(yearsCode(nextYears), amountCode(nextAmount));
    planEvents.onLoad.calculatorInteractionClick(planName, tab.eventLabel, input);
    setAmount(nextAmount);
    setYears(nextYears);
    close();
  }

  function showBreakdown() {
    planEvents.onLoad.fdPPGBreakDown();
    setSheet('breakdown');
  }

  return (
    <View testID="fd-vs-ppg" style={[a.bgWhite, a.cardRadius]}>
      <View style={[a.pa16, a.gap16]}>
        <KvSegmentControl
          testID="tab-item"
          tabs={FD_VS_PPG_TABS.map(({label}) => label)}
          currentIndex={FD_VS_PPG_TABS.indexOf(tab)}
          onChange={changeTab}
          containerWidth={56}
          marginVertical={0}
          segmentedControlBackgroundColor={gray_300}
          activeSegmentBackgroundColor={white}
          textColor={TypographyColors.primary}
        />
        <View style={[a.flexRow, a.flexWrap, a.alignItemsCenter, a.gap6]}>
          <Words>A one time investment of</Words>
          <Choice testID="modal-change-amount" label={amount} onPress={() => setSheet('amount')} />
          <Words>today in</Words>
          <Choice testID="modal-change-duration" label={years} onPress={() => setSheet('years')} />
          <Words>{outcomeVerb(isTaxTab)}</Words>
        </View>
        <LinearGradient
          colors={[baseColors.gradient_light_orange_color_1, baseColors.gradient_light_orange_color_2]}
          start={{x: 0, y: 0.5}}
          end={{x: 1, y: 0.5}}
          style={[a.flexRowVerticalCenter, a.gap8, a.pa12, a.br10]}
        >
          <RecommendedStar />
          <View style={a.flexOne}>
            <KvSize14Weight440 isParagraph>
              <KvSize14Weight520
                isParagraph
              >{`${isTaxTab ? ppg.less_taxes : ppg.more_returns} `}</KvSize14Weight520>
              {isTaxTab ? 'less tax than FD.' : 'more returns than FDs after taxes.'}
            </KvSize14Weight440>
          </View>
        </LinearGradient>
        {isTaxTab ? <TaxesPaid of={key} /> : <Returns of={key} />}
      </View>
      <KvDividerHorizontal />
      <KvButton variant="tertiary" testID="see-breakdown" additionalStyles={a.my4} onPress={showBreakdown}>
        Tell me how
      </KvButton>

      <KvBottomSheet open={sheet === 'breakdown'} onDismiss={close}>
        <FDvsPPGBreakDown amount={amount} years={years} isTaxTab={isTaxTab} />
      </KvBottomSheet>
      <KvBottomSheet open={sheet === 'amount'} onDismiss={close} testID="bottomsheet-change-amount-picker">
        <Picker
          heading="One Time Investment Amount"
          options={AMOUNT_OPTIONS}
          value={amount}
          onChoose={next => compare(next, years, amountCode(next))}
        />
      </KvBottomSheet>
      <KvBottomSheet open={sheet === 'years'} onDismiss={close} testID="bottomsheet-change-duration-picker">
        <Picker
          heading="Investment Duration"
          note="in Years"
          options={YEAR_OPTIONS}
          value={years}
          onChoose={next => compare(amount, next, yearsCode(next))}
        />
      </KvBottomSheet>
    </View>
  );
}

const Words = ({children}: {children: string}) => (
  <KvSize16Weight440 isParagraph color={TypographyColors.base}>
    {children}
  </KvSize16Weight440>
);

const Choice = ({label, ...press}: {label: string; testID: string; onPress: () => void}) => (
  <KvPressable {...press} role="button" hitSlop={12} style={withdrawStyles.fundAmountUnderline}>
    <KvSize16Weight520 isParagraph>{label}</KvSize16Weight520>
  </KvPressable>
);

type Case = {of: keyof typeof PPG_CALCULATOR};

function Returns({of}: Case) {
  const {height} = useColumnSize();
  const {fd, ppg} = PPG_CALCULATOR[of];
  return (
    <View testID="test-graph" style={a.gap16}>
      <Image source={CHARTS[of]} resizeMode="contain" style={[a.fullWidth, {height: height * 0.2}]} />
      <View style={legend}>
        <Key color={gray_400}>
          FD: <SAmount isHumanizedAmount>{fd.invested + fd.net_gains}</SAmount>
        </Key>
        <Key color={ppg_purple}>
          PPG: <SAmount isHumanizedAmount>{ppg.invested + ppg.net_gains}</SAmount>
        </Key>
      </View>
    </View>
  );
}

const disc = (size: number, backgroundColor: string) => [
  a.alignItemsCenter,
  a.justifyContentCenter,
  a.gap8,
  {width: size, height: size, borderRadius: size / 2, backgroundColor},
];

function TaxesPaid({of}: Case) {
  const {width} = useColumnSize();
  const {fd, ppg} = PPG_CALCULATOR[of];
  return (
    <View testID="test-taxes-paid" style={a.gap16}>
      <View style={[a.flexRowVerticalCenter, a.justifyContentSpaceEvenly]}>
        <View style={disc(width * 0.4, tomato_600)}>
          <DownTrend />
          <KvSize25Weight600 color={white}>
            <SAmount isHumanizedAmount>{fd.total_tax}</SAmount>
          </KvSize25Weight600>
        </View>
        <View style={disc(width * 0.3, ppg_light)}>
          <KvSize18Weight600>
            <SAmount isHumanizedAmount>{ppg.total_tax}</SAmount>
          </KvSize18Weight600>
        </View>
      </View>
      <View style={legend}>
        <Key color={tomato_600}>FD tax paid</Key>
        <Key color={ppg_light}>PPG tax paid</Key>
      </View>
    </View>
  );
}

const legend = [a.flexRow, a.justifyContentSpaceEvenly];

const Key = ({color, children}: {color: string; children: ReactNode}) => (
  <View style={[a.flexRowVerticalCenter, a.gap6]}>
    <Dot color={color} />
    <KvSize14Weight520 color={TypographyColors.base}>{children}</KvSize14Weight520>
  </View>
);

type PickerProps<Option> = {
  heading: string;
  note?: string;
  options: readonly Option[];
  value: Option;
  onChoose: (option: Option) => void;
};

function Picker<Option extends string>({heading, note, options, value, onChoose}: PickerProps<Option>) {
  // One press reaches the wheel twice, as a focus and as a press.
  const hasChosen = useRef(false);
  function choose(place: number) {
    if (hasChosen.current) return;
    hasChosen.current = true;
    onChoose(options[place] ?? value);
  }
  return (
    <>
      <View style={[a.alignItemsCenter, a.gap8, a.pt8]}>
        <KvSize16Weight520>{heading}</KvSize16Weight520>
        {!!note && <KvSize14Weight440 color={TypographyColors.weak}>{note}</KvSize14Weight440>}
      </View>
      <Wheel label={heading} entries={[...options]} selected={options.indexOf(value)} onSelect={choose} />
    </>
  );
}
