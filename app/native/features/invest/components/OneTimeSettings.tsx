import type {Dayjs} from 'dayjs';
import {useState} from 'react';
import {View} from 'react-native';
import {CalenderIcon} from '#/components/icons/CalenderIcon';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {KvDatePicker} from '#/components/primary/vantile/pickers/KvDatePicker';
import {KvDropdown} from '#/components/primary/vantile/pickers/KvDropdown';
import {formatDate, formatDateString} from '#/domain/dates';
import {indianClock} from '#/domain/indianTime';
import {AUTODEBIT, IMMEDIATE} from '#/domain/investConstants';
import type {Schedule} from '#/features/offerings/investmentDates';
import {useAppDispatch} from '#/state/store';
import {investActions} from '../investMfSlice';

const PAYMENT_OPTIONS = [
  {key: IMMEDIATE, label: 'Today', testID: 'today'},
  {key: AUTODEBIT, label: 'Schedule', testID: 'schedule'},
];
const DAYS_TO_CHOOSE_FROM = 30;

// The date picker uses the phone's own calendar, an order India's.
const onPhone = (clock: Dayjs) => new Date(clock.year(), clock.month(), clock.date());
const inIndia = (picked: string) => `${formatDate(new Date(picked), 'YYYY-MM-DD')}T00:00:00+05:30`;

type Props = {schedule: Schedule; earliest?: string; isModifyFlow: boolean};

/** A one-time investment is paid today, or on a chosen day. */
export function OneTimeSettings({schedule: {paymentType, scheduleDate}, earliest, isModifyFlow}: Props) {
  const dispatch = useAppDispatch();
  const [isPicking, setPicking] = useState(false);
  const date = onPhone(indianClock(scheduleDate));

  return (
    <View style={atomicStyles.gap12}>
      {!isModifyFlow && (
        <KvRadioGroup
          isHorizontal
          headerText="Make investment"
          options={PAYMENT_OPTIONS}
          selectedOption={{key: paymentType}}
          onClickHandler={({key}) => dispatch(investActions.remember({oneTimePayment: key}))}
        />
      )}
      {paymentType === AUTODEBIT && (
        <>
          <KvDropdown
            testID="dropdown-schedule-date"
            label={isModifyFlow ? 'Scheduled on' : undefined}
            startIcon={<CalenderIcon />}
            placeholder="Select a date"
            selectedValue={scheduleDate && formatDateString(date)}
            dropdownClick={() => setPicking(true)}
          />
          <KvDatePicker
            show={isPicking}
            date={date}
            minDate={onPhone(indianClock(earliest))}
            maxDate={onPhone(indianClock(earliest).add(DAYS_TO_CHOOSE_FROM, 'day'))}
            onValueChange={picked => dispatch(investActions.remember({oneTimeDate: inIndia(picked)}))}
            onDismiss={() => setPicking(false)}
          />
        </>
      )}
    </View>
  );
}
