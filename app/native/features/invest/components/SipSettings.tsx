import {useState} from 'react';
import {View} from 'react-native';
import {BlueTick} from '#/components/icons/BlueTick';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {FieldHeading} from '#/components/primary/vantile/inputs/FieldHeading';
import {KvDropdown} from '#/components/primary/vantile/pickers/KvDropdown';
import {KvPicker} from '#/components/primary/vantile/pickers/KvPicker';
import {generateARangeOfNumbers} from '#/components/primary/vantile/pickers/pickerData';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {KvStepSlider} from '#/components/primary/vantile/sliders/KvStepSlider';
import {type SliderValue, sliderNumber} from '#/components/primary/vantile/sliders/SliderContainer';
import {ordinalize} from '#/domain/amounts';
import {DD_MMMM_YYYY} from '#/domain/dates';
import {formatInIndia} from '#/domain/indianTime';
import {canStepUp, type InvestmentInstructionForm} from '#/domain/instructionForm';
import {calculateStepUpAmount} from '#/features/offerings/amounts';
import type {Schedule} from '#/features/offerings/investmentDates';
import {logPlotlineEvent} from '#/services/analytics/widgets';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {investActions} from '../investMfSlice';
import {LARGEST_STEP_UP, LAST_SIP_DAY} from '../wizard/schedule';
import {useExchange} from '../wizard/selectors';
import {LabelWithIcon} from './LabelWithIcon';

const trackMarksValue = [0, 5, 10, 15, 20];
const SIP_DAYS = generateARangeOfNumbers(1, LAST_SIP_DAY);

type Props = {form: InvestmentInstructionForm; schedule: Schedule};

/** A SIP's yearly rise and its day of the month. */
export const SipSettings = ({form, schedule}: Props) => (
  <>
    <StepUp form={form} schedule={schedule} />
    <SipDay schedule={schedule} />
  </>
);

function StepUp({form, schedule: {stepUp, stepUpFrom}}: Props) {
  const dispatch = useAppDispatch();
  const {isNSEorBSE} = useExchange();
  const isAmountBoosted = useAppSelector(state => state.investMf.isAmountBoosted);

  function slide(value: SliderValue) {
    const percent = sliderNumber(value);
    if (percent === stepUp) return;
    dispatch(investActions.setAnnualInvestmentIncrement(percent / 100));
    logPlotlineEvent('Step Up Modified', {step_up_amount: percent});
  }

  const from = formatInIndia(stepUpFrom, DD_MMMM_YYYY);

  return (
    <View>
      <FieldHeading>{isNSEorBSE ? 'Step up (Coming Soon)' : 'Step up'}</FieldHeading>
      <KvStepSlider
        testID="slider-step-up"
        label="Step up"
        sliderValue={stepUp}
        setSliderValue={slide}
        minimumValue={0}
        maximumValue={LARGEST_STEP_UP}
        step={1}
        suffix="%"
        trackMarks={trackMarksValue}
        isDisabled={isNSEorBSE || !canStepUp(form)}
      />
      {stepUp > 0 && (
        <LabelWithIcon
          icon={isAmountBoosted && <BlueTick />}
          label={
            <>
              Your SIP amount will increase by{' '}
              <SAmount>{calculateStepUpAmount(stepUp / 100, form.amount)}</SAmount>{' '}
              {from ? `from ${from} onwards.` : 'a year out from now.'}
            </>
          }
        />
      )}
    </View>
  );
}

function SipDay({schedule: {sipDate = '1', nextSIPDate, isFirstPaidToday}}: Pick<Props, 'schedule'>) {
  const dispatch = useAppDispatch();
  const [isOpen, setOpen] = useState(false);
  const text = `${ordinalize(sipDate)} of every month`;
  const start = formatInIndia(nextSIPDate, DD_MMMM_YYYY);
  const what = isFirstPaidToday ? 'Your subsequent installments will start' : 'SIP will start';

  function choose(sipDay: string) {
    dispatch(investActions.remember({sipDay}));
    setOpen(false);
  }

  return (
    <View>
      <KvDropdown
        label="SIP date"
        testID={`dropdown-sip-date-${text}`}
        placeholder="Select a date"
        selectedValue={text}
        dropdownClick={() => setOpen(true)}
      />
      {!!start && <LabelWithIcon label={`${what} from ${start} onwards.`} />}
      <KvBottomSheet
        open={isOpen}
        onDismiss={() => setOpen(false)}
        label="SIP on"
        testID="bottomsheet-sip-date"
      >
        <DayPicker day={sipDate} onChoose={choose} />
      </KvBottomSheet>
    </View>
  );
}

function DayPicker({day, onChoose}: {day: string; onChoose: (day: string) => void}) {
  const [pending, setPending] = useState(day);
  return (
    <View style={[atomicStyles.px12, atomicStyles.gap12]}>
      <KvPicker
        headingText="SIP on"
        pickerData={SIP_DAYS}
        selectedValue={pending}
        onValueChange={setPending}
      />
      <KvButton testID="button-sip-date-continue" onPress={() => onChoose(pending)}>
        Continue
      </KvButton>
    </View>
  );
}
