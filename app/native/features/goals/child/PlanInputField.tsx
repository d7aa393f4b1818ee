import dayjs from 'dayjs';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {AmountField, leadingDigits} from '#/components/primary/vantile/inputs/AmountField';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {DateField} from '#/components/primary/vantile/pickers/DateField';
import {KvSize15Weight520, TypographyColors} from '#/components/primary/vantile/typography';
import {formateDateForDatePicker} from '#/domain/dates';
import {MIN_AGE_KID_FINANCIAL_PLAN} from '#/domain/numbers';
import {yearsToCollege} from '#/features/planner/child/requests';
import type {Field} from '#/features/planner/content/childPlan';
import {useAppSelector} from '#/state/store';
import type {Replanned} from '../components/ForPlanning';
import {upperFirst} from '../texts';
import {NO, setAmount, setDateOfBirth, setHasSavings, setInput, YES} from './inputs';
import {getInputDetails} from './selectors';

/** The field for one question of the child's plan. It reads and stores the answer. */
export function PlanInputField({field, replanned}: {field: Field; replanned?: Replanned}) {
  const inputs = useAppSelector(getInputDetails);
  const {label = '', placeholder = ''} = field;
  switch (field.type) {
    case 'text':
      return (
        <KvInputBox
          testID="child-name"
          label={label}
          placeholder={placeholder}
          autoCapitalize="none"
          isDisabled={!!replanned?.status.meta?.child_plan_v3?.name}
          value={inputs.name}
          onChangeValue={text => setInput('name', upperFirst(text))}
        />
      );
    case 'picker':
      return (
        <DateField
          testID="child-dob"
          pickerTestID="child-dob-picker"
          label={label}
          placeholder={placeholder}
          hasIcon
          minDate={dayjs().subtract(MIN_AGE_KID_FINANCIAL_PLAN, 'year').startOf('day').toDate()}
          isHeldAsShown
          value={formateDateForDatePicker(inputs.dob)}
          onChange={date => setDateOfBirth(date, replanned?.status)}
          hint={
            <InputInfo
              hideIcon={!inputs.dob || yearsToCollege(inputs.investmentEndDate) > 0}
              message="Available for children aged 15 and below"
            />
          }
        />
      );
    case 'radio':
      return (
        <View style={a.gap12}>
          <View style={a.px8}>
            <KvSize15Weight520 isParagraph color={TypographyColors.base}>
              {label}
            </KvSize15Weight520>
          </View>
          <KvRadioGroup
            isHorizontal
            options={[YES, NO]}
            selectedOption={inputs.isExistingSavingExists}
            onClickHandler={answer => {
              if (answer.key !== inputs.isExistingSavingExists.key) setHasSavings(answer, replanned?.status);
            }}
          />
        </View>
      );
    case 'amount': {
      const key = field.key === 'goalAmount' ? 'goalAmount' : 'existingSavingAmount';
      return (
        <AmountField
          testID={`child-${key}`}
          keyboardType="decimal-pad"
          // Enough for amounts below a thousand crore.
          maxLength={14}
          placeholder={placeholder}
          value={inputs[key]}
          readDigits={leadingDigits}
          onChangeValue={digits => setAmount(key, digits)}
          hint={<InputInfo hideIcon message={field.suggestMsg} />}
        />
      );
    }
  }
}
