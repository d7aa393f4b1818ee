import {useState} from 'react';
import {ImageBackground, StyleSheet, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {Divider} from '#/components/primary/vantile/Divider';
import {InputInfo} from '#/components/primary/vantile/InputInfo';
import {KvDatePicker} from '#/components/primary/vantile/KvDatePicker';
import {KvDropdown} from '#/components/primary/vantile/KvDropdown';
import {KvInputBox} from '#/components/primary/vantile/KvInputBox';
import {
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {PAN_LENGTH} from '#/domain/accountConstants';
import {formateDateForDatePicker, readDate} from '#/domain/dates';
import {validatePANNumber, validatePan} from '#/domain/validators';
import {dismissKeyboard} from '#/platform/keyboard';
import {duplicatePanInfo} from '#/services/config';
import type {PanProblems} from '../refusals';
import {getPanKeyboardType} from '../requests';

type Props = {
  pan: string;
  onPan: (pan: string) => void;
  problems: PanProblems;
  onProblems: (problems: PanProblems) => void;
  isPanFixed: boolean;
  /** As the date picker shows it. */
  dateOfBirth: string;
  onDateOfBirth: (date: string) => void;
  isMinor: boolean;
  isBusy: boolean;
};

export function PanForm({
  pan,
  onPan,
  problems,
  onProblems,
  isPanFixed,
  dateOfBirth,
  onDateOfBirth,
  isMinor,
  isBusy,
}: Props) {
  const [isPicking, setIsPicking] = useState(false);
  const message = pan.length === PAN_LENGTH ? problems.panNumber : undefined;

  function changePan(text: string) {
    if (!validatePan(text) || text.length > PAN_LENGTH) return;
    onPan(text.toUpperCase());
    if (text.length < PAN_LENGTH) return;
    onProblems({date: problems.date, ...validatePANNumber(text)});
    dismissKeyboard();
  }

  return (
    <>
      <View style={[atomicStyles.px8, atomicStyles.pb24]}>
        <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
          As per SEBI regulations, we need your PAN to open an investment account.
        </KvSize15Weight440>
      </View>
      <KvInputBox
        label="PAN"
        placeholder="Enter your PAN"
        autoCapitalize="characters"
        keyboardType={getPanKeyboardType(pan)}
        testID="textinput-open-invest-account-pan"
        value={pan}
        onChangeValue={changePan}
        isDisabled={isPanFixed || isBusy}
        isError={!!message}
        suggestMsg={
          message && <InputInfo message={message} infoLink={problems.isDuplicate ? duplicatePanInfo : ''} />
        }
      />
      <KvDropdown
        label="Date of birth"
        placeholder="Select a date"
        testID="dropdown-pan-dob"
        selectedValue={dateOfBirth}
        dropdownClick={() => setIsPicking(true)}
        isDisabled={isBusy}
      />
      {isMinor ? (
        <InputInfo message="Primary account holder must be above 18 years of age" />
      ) : (
        <InputInfo message={problems.date || 'Same as on your PAN'} hideIcon={!problems.date} />
      )}
      <Divider marginVertical={28} />
      <ImageBackground
        source={imageAssets.addPanBackground}
        imageStyle={[atomicStyles.br14, styles.picture]}
        style={styles.card}
      >
        <KvSize16Weight520 isParagraph>Your information is secure</KvSize16Weight520>
        <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
          Kovantra is an AMFI registered mutual fund distributor.
        </KvSize14Weight440>
      </ImageBackground>
      <KvDatePicker
        show={isPicking}
        testID="datepicker-dob"
        date={dateOfBirth ? readDate(dateOfBirth).toDate() : new Date()}
        maxDate={new Date()}
        onValueChange={date => onDateOfBirth(formateDateForDatePicker(date))}
        onDismiss={() => {
          setIsPicking(false);
          onProblems({...problems, date: ''});
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  card: {padding: 16, gap: 4},
  picture: {width: '100%', height: '100%'},
});
