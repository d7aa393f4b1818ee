import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {capitalizeWords} from '#/components/primary/vantile/helpers';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvDropdown} from '#/components/primary/vantile/pickers/KvDropdown';
import {Wheel} from '#/components/primary/vantile/pickers/Wheel';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {KvStepSlider} from '#/components/primary/vantile/sliders/KvStepSlider';
import {sliderNumber} from '#/components/primary/vantile/sliders/SliderContainer';
import {KvSize15Weight520, TypographyColors} from '#/components/primary/vantile/typography';
import {isImpersonated} from '#/services/impersonation';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {
  INSTALLMENTS_ALLOWED_FOR_STP_AND_SWP,
  STP_OR_SWP_FREQUENCY,
  STP_OR_SWP_MONTHLY_DAYS,
} from '../constants';
import {withdrawEvents} from '../events';
import type {SwitchDetails, SwitchStartDate} from '../records';
import {withdrawActions} from '../slice';
import {getSwitchStartDate} from '../switchRules';
import {useWizardParams} from '../wizard/useWizardParams';
import {checkEligibility} from './pairs';
import {useSectionHeader} from './useSectionHeader';

export const FIRST_DURATION: SwitchDetails = {frequency: 'MONTHLY', installments: 12, day: '1st'};

const MARKS: Partial<Record<string, number[]>> = INSTALLMENTS_ALLOWED_FOR_STP_AND_SWP;

function scaleOf(frequency: string) {
  const marks = MARKS[frequency] ?? INSTALLMENTS_ALLOWED_FOR_STP_AND_SWP.MONTHLY;
  return {trackMarks: marks, minimumValue: Math.min(...marks), maximumValue: Math.max(...marks)};
}

type Props = {
  installmentsDetails: SwitchDetails;
  setInstallmentsDetails: (duration: SwitchDetails) => void;
  /** Called with the start that was shown. */
  onContinue: (start: SwitchStartDate) => void;
};

/** How often, on which day and how many times a plan pays. */
export function DurationSelection({
  installmentsDetails: duration,
  setInstallmentsDetails,
  onContinue,
}: Props) {
  const dispatch = useAppDispatch();
  const navigation = useStackNavigation();
  const params = useWizardParams();
  const {intent, isFromFundDetailsPage} = params;
  const objection = useAppSelector(state =>
    isFromFundDetailsPage ? checkEligibility(state.withdrawMf, params, duration).disabledReason.trim() : '',
  );
  const start = getSwitchStartDate(duration.day);
  const [picker, setPicker] = useState<{of: 'frequency' | 'day'; isOpen: boolean}>({
    of: 'day',
    isOpen: false,
  });
  const closePicker = () => setPicker(shown => ({...shown, isOpen: false}));
  const headerOptions = useSectionHeader(intent, () =>
    isFromFundDetailsPage ? navigation.goBack() : dispatch(withdrawActions.goBack()),
  );

  useOnMount(() => {
    withdrawEvents.onLoad.enterTransactionDetailsPV({transact_intent: intent.toLowerCase()});
    if (isFromFundDetailsPage) dispatch(withdrawActions.setSwitchDetails(FIRST_DURATION));
  });

  function apply(entry: string) {
    const chosen = {...duration, ...(picker.of === 'day' ? {day: entry} : {frequency: entry.toUpperCase()})};
    setInstallmentsDetails({...chosen, installments: scaleOf(chosen.frequency).minimumValue});
    closePicker();
  }

  const next = {
    label: 'Continue',
    testID: 'button-select-frequency',
    disabled: !!objection,
    onPress: () => onContinue(start),
  };
  return (
    <AppLayout
      screenHeading={intent}
      title={`${intent} details`}
      customNavigationOptions={headerOptions}
      footerSection={
        <View style={a.gap12}>
          {!!objection && <InputInfo message={objection} />}
          <KvFooterButton buttonActions={[next]} />
        </View>
      }
    >
      <Label>Frequency</Label>
      <View style={[a.flexRow, a.gap8]}>
        <View style={a.flexOne}>
          <KvDropdown
            testID="dropdown-plan-frequency"
            selectedValue={capitalizeWords(duration.frequency)}
            // A customer's own plans are monthly.
            dropdownClick={() => isImpersonated() && setPicker({of: 'frequency', isOpen: true})}
          />
        </View>
        <View style={a.flexOne}>
          <KvDropdown
            testID="dropdown-plan-day"
            selectedValue={`on ${duration.day}`}
            dropdownClick={() => setPicker({of: 'day', isOpen: true})}
          />
        </View>
      </View>
      <InputInfo hideIcon message={`Starts on ${start.formatted}`} />
      <Label>Duration</Label>
      <KvStepSlider
        {...scaleOf(duration.frequency)}
        label="Duration"
        step={1}
        sliderValue={duration.installments}
        setSliderValue={value => setInstallmentsDetails({...duration, installments: sliderNumber(value)})}
      />
      <KvBottomSheet open={picker.isOpen} onDismiss={closePicker} label={`${intent} Frequency`}>
        <Picker
          title={`${intent} Frequency`}
          entries={picker.of === 'day' ? STP_OR_SWP_MONTHLY_DAYS : STP_OR_SWP_FREQUENCY}
          onDone={apply}
        />
      </KvBottomSheet>
    </AppLayout>
  );
}

const Label = ({children}: {children: string}) => (
  <View style={[a.px8, a.mt24, a.mb12]}>
    <KvSize15Weight520 color={TypographyColors.base}>{children}</KvSize15Weight520>
  </View>
);

function Picker({
  title,
  entries,
  onDone,
}: {
  title: string;
  entries: string[];
  onDone: (entry: string) => void;
}) {
  const [place, setPlace] = useState(0);
  return (
    <View style={[a.px12, a.gap12]}>
      <KvSize15Weight520 color={TypographyColors.bold} textAlign="center">
        {title}
      </KvSize15Weight520>
      <Wheel label={title} entries={entries} selected={place} onSelect={setPlace} />
      <KvButton testID="button-plan-picker-done" onPress={() => onDone(entries[place] ?? '')}>
        Done
      </KvButton>
    </View>
  );
}
