import {ImageBackground, StyleSheet} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {DateField} from '#/components/primary/vantile/pickers/DateField';
import {
  KvSize14Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import type {PanProblems} from '../refusals';
import {FormSection} from './FormSection';
import {PanField} from './PanField';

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
  return (
    <>
      <PanField
        pan={pan}
        onPan={onPan}
        problems={problems}
        onProblems={onProblems}
        isDisabled={isPanFixed || isBusy}
      />
      <DateField
        label="Date of birth"
        placeholder="Select a date"
        testID="dropdown-pan-dob"
        pickerTestID="datepicker-dob"
        isHeldAsShown
        value={dateOfBirth}
        onChange={onDateOfBirth}
        onClose={() => onProblems({...problems, date: ''})}
        isDisabled={isBusy}
        hint={
          isMinor ? (
            <InputInfo message="Primary account holder must be above 18 years of age" />
          ) : (
            <InputInfo message={problems.date || 'Same as on your PAN'} hideIcon={!problems.date} />
          )
        }
      />
      <FormSection>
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
      </FormSection>
    </>
  );
}

const styles = StyleSheet.create({
  // The text ends before the shield.
  card: {padding: 16, paddingRight: 84, gap: 4},
  picture: {width: '100%', height: '100%'},
});
