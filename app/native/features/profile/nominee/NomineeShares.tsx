import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {SignupLayout} from '#/features/registration/components/SignupLayout';
import {
  MIN_ALLOWED_PERCENTAGE_ALLOCATION as LEAST,
  MAX_ALLOWED_PERCENTAGE_ALLOCATION as MOST,
} from '#/features/registration/constants';
import type {NomineeChangeRecord} from '../changeRequests/records';
import {SHARE_PERCENTAGE} from '../constants';

type Props = {
  nominees: NomineeChangeRecord[];
  onChange: (nominees: NomineeChangeRecord[]) => void;
  isSaving: boolean;
  onSave: () => void;
};

/** Splits the account between two or three nominees. */
export function NomineeShares({nominees, onChange, isSaving, onSave}: Props) {
  const isWhole =
    nominees.every(({percentage}) => percentage >= LEAST) &&
    nominees.reduce((sum, {percentage}) => sum + percentage, 0) === SHARE_PERCENTAGE;

  function change(place: number, text: string) {
    const percentage = Number(text);
    if (text === '' || (/^\d+$/.test(text) && percentage >= LEAST && percentage <= MOST))
      onChange(nominees.map((nominee, at) => (at === place ? {...nominee, percentage} : nominee)));
  }

  return (
    <SignupLayout
      title="Choose percentage allocation for each nominee"
      footerNote={!isWhole && 'Total should be equal to 100%'}
      buttonActions={[
        {
          label: 'Save',
          testID: 'button-nft-nominee-save',
          disabled: !isWhole,
          isLoading: isSaving,
          onPress: onSave,
        },
      ]}
    >
      {nominees.map(({full_name, percentage}, place) => (
        <KvInputBox
          // Nominees may share a name, and none leaves the list.
          key={place}
          label={full_name}
          testID={`textinput-nominee-percentage-${place}`}
          inputMode="numeric"
          suffix="%"
          maxLength={3}
          isDisabled={isSaving}
          value={String(percentage)}
          onChangeValue={text => change(place, text)}
        />
      ))}
    </SignupLayout>
  );
}
