import {useEffect, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {Lock} from '#/components/icons/Lock';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {TextField} from '#/components/primary/vantile/inputs/TextField';
import {Wheel} from '#/components/primary/vantile/pickers/Wheel';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';
import {KvStepSlider} from '#/components/primary/vantile/sliders/KvStepSlider';
import {type SliderValue, sliderNumber} from '#/components/primary/vantile/sliders/SliderContainer';
import {
  KvSize15Weight440,
  KvSize16Weight460,
  KvSize16Weight520,
  KvSize34Weight600,
  TypographyColors,
  textStyles,
} from '#/components/primary/vantile/typography';
import {roundToNearestHundred} from '#/domain/amounts';
import {NUMBER_5, NUMBER_12, NUMBER_25000, NUMBER_100000} from '#/domain/numbers';
import {
  MfZeroStateEvents,
  type SipInteraction,
  setSipCalculatorInteractionProperty,
  setSipCalculatorUserProperty,
} from '../events';
import {useLongTermPlan} from '../longTermPlan';
import {SectionHeading} from './SectionHeading';

const range = (first: number, last: number) =>
  Array.from({length: last - first + 1}, (_, place) => String(first + place));
const AMOUNT = /^\d*\.?\d{0,2}$/;
const YEARS = range(1, 30);
const GROWTH_RATES = range(8, 20);

/** What monthly instalments have grown to, if each is paid at the beginning of its month. */
const futureValue = (amount: number, years: number, growthRate: number) => {
  const monthly = growthRate / 100 / 12;
  return Math.round(amount * (((1 + monthly) ** (years * 12) - 1) / monthly) * (1 + monthly));
};

/** Computes what a monthly investment grows to, and offers to start it. */
export function SIPCalculator() {
  const {isUnlocked, invest, register} = useLongTermPlan('sip_calculator');
  const [amount, setAmount] = useState(NUMBER_25000);
  /** The text as typed: converted to a number it would lose a trailing decimal point. */
  const [typed, setTyped] = useState<string>();
  const [years, setYears] = useState(NUMBER_5);
  const [growthRate, setGrowthRate] = useState(NUMBER_12);
  const [openSheet, setOpenSheet] = useState<'years' | 'growthRate'>();
  useEffect(setSipCalculatorUserProperty, []);

  const used = useRef(new Set<string>());
  /** Reports each control only once. */
  function trackEvent(control: string, interaction: SipInteraction) {
    if (used.current.has(control)) return;
    used.current.add(control);
    setSipCalculatorInteractionProperty(interaction);
  }

  function handleTextInputChange(text: string) {
    trackEvent('field', 'amount');
    if (!AMOUNT.test(text)) return;
    const number = Number(text) || 0;
    setTyped(number > NUMBER_100000 ? undefined : text);
    setAmount(Math.min(number, NUMBER_100000));
  }

  function handleSIPValue(value: SliderValue) {
    trackEvent('slider', 'amount');
    setTyped(undefined);
    setAmount(sliderNumber(value));
  }

  function handleDurationChange(value: string) {
    trackEvent('years', 'duration');
    setYears(Number(value));
    setOpenSheet(undefined);
  }

  function handleRateChange(value: string) {
    trackEvent('growth rate', 'return');
    setGrowthRate(Number(value));
    setOpenSheet(undefined);
  }

  function startSIP() {
    MfZeroStateEvents.onClick.sipCalculatorInvestClick(amount, years);
    invest(roundToNearestHundred(amount));
  }

  return (
    <View>
      <SectionHeading>SIP Calculator</SectionHeading>
      <View style={[atomicStyles.bgWhite, atomicStyles.cardContainer, atomicStyles.gap24]}>
        <View style={[atomicStyles.alignItemsCenter, atomicStyles.gap8]}>
          <KvSize15Weight440 color={TypographyColors.weak}>You get</KvSize15Weight440>
          <KvSize34Weight600 isParagraph color={TypographyColors.orange}>
            <SAmount>{futureValue(amount, years, growthRate)}</SAmount>
          </KvSize34Weight600>
        </View>
        <View style={atomicStyles.gap16}>
          <View style={styles.sentence}>
            <KvSize16Weight460>If you Invest a SIP of ₹</KvSize16Weight460>
            <TextField
              aria-label="Monthly SIP"
              inputMode="numeric"
              value={typed ?? String(amount)}
              onChangeText={handleTextInputChange}
              style={styles.field}
            />
          </View>
          <KvStepSlider
            label="Monthly SIP"
            testID="slider-sip-amount"
            sliderValue={amount}
            setSliderValue={handleSIPValue}
            minimumValue={0}
            maximumValue={NUMBER_100000}
            step={5000}
            hideSliderValue
            containerMargin={atomicStyles.pl12}
          />
          <View style={styles.sentence}>
            <KvSize16Weight460>for</KvSize16Weight460>
            <Choice onPress={() => setOpenSheet('years')}>{`${years} years`}</Choice>
            <KvSize16Weight460>at a growth rate of</KvSize16Weight460>
            <Choice onPress={() => setOpenSheet('growthRate')}>{`${growthRate}%`}</Choice>
          </View>
        </View>
        {isUnlocked ? (
          <KvButton disabled={amount <= 0} onPress={startSIP}>
            Start SIP
          </KvButton>
        ) : (
          <KvButton variant="darkGray" prefixIcon={<Lock />} disabled={amount <= 0} onPress={register}>
            Unlock SIP
          </KvButton>
        )}
      </View>
      <ChoiceSheet
        title="Years"
        testID="bottomsheet-years-picker"
        isOpen={openSheet === 'years'}
        close={() => setOpenSheet(undefined)}
        choices={YEARS}
        chosen={years}
        onChoose={handleDurationChange}
      />
      <ChoiceSheet
        title="Growth Rate"
        testID="bottomsheet-growth-rate-picker"
        isOpen={openSheet === 'growthRate'}
        close={() => setOpenSheet(undefined)}
        choices={GROWTH_RATES}
        chosen={growthRate}
        onChoose={handleRateChange}
      />
    </View>
  );
}

const Choice = ({children, onPress}: {children: string; onPress: () => void}) => (
  <KvPressable role="button" hitSlop={12} style={styles.choice} onPress={onPress}>
    <KvSize16Weight520 color={TypographyColors.high_contrast}>{children}</KvSize16Weight520>
  </KvPressable>
);

type ChoiceSheetProps = {
  title: string;
  testID: string;
  isOpen: boolean;
  close: () => void;
  choices: string[];
  chosen: number;
  onChoose: (choice: string) => void;
};

const ChoiceSheet = ({title, testID, isOpen, close, choices, chosen, onChoose}: ChoiceSheetProps) => (
  <KvBottomSheet
    open={isOpen}
    onDismiss={close}
    testID={testID}
    label={title}
    header={
      <View style={atomicStyles.px12}>
        <SheetTitle title={title} isCentred />
      </View>
    }
  >
    <Wheel
      label={title}
      entries={choices}
      selected={choices.indexOf(String(chosen))}
      onSelect={place => onChoose(choices[place] ?? '')}
    />
  </KvBottomSheet>
);

const underline = {borderBottomWidth: 1, borderBottomColor: TypographyColors.low_contrast};

const styles = StyleSheet.create({
  sentence: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    rowGap: 12,
    columnGap: 6,
  },
  field: {
    ...textStyles.KvSize16Weight520,
    ...underline,
    width: 72,
    height: 28,
    lineHeight: undefined,
    textAlign: 'center',
    color: TypographyColors.high_contrast,
  },
  choice: {...underline, paddingVertical: 5},
});
