import {FieldHeading} from '#/components/primary/vantile/inputs/FieldHeading';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {KvDatePicker} from '#/components/primary/vantile/pickers/KvDatePicker';
import {KvDropdown} from '#/components/primary/vantile/pickers/KvDropdown';
import {LONGEST_NAME, type NameAndDob} from '../hooks/useAddNameAndDob';

type Props = {form: NameAndDob; nameLabel: string; isBordered?: boolean};

export const NameAndDobFields = ({form, nameLabel, isBordered}: Props) => (
  <>
    <KvInputBox
      label={nameLabel}
      placeholder="Enter name"
      testID="textinput-family-name-signup"
      autoFocus={!form.isNameDisabled}
      autoCapitalize="words"
      // One more than allowed, so that an error can be shown.
      maxLength={LONGEST_NAME + 1}
      showContainerBorder={isBordered}
      value={form.name}
      onChangeValue={form.handleChangeName}
      isDisabled={form.isNameDisabled}
      suffixIcon={form.isNameDisabled ? undefined : form.getInputEndIcon()}
      suffixClick={form.onCloseIconClick}
      suggestMsg={form.errorBlock}
    />
    <FieldHeading>Please confirm your date of birth</FieldHeading>
    <KvDropdown
      placeholder="Select a date"
      testID="dropdown-family-member-dob"
      showContainerBorder={isBordered}
      selectedValue={form.dob}
      dropdownClick={form.handleDobModalShow}
      isDisabled={form.isDobDisabled}
    />
    {form.ageField}
    <KvDatePicker
      testID="datepicker-family-member-dob"
      show={form.isDobModalVisible}
      date={form.selectedDate}
      onValueChange={form.handleDateChange}
      onDismiss={form.datepickerDismiss}
    />
  </>
);
