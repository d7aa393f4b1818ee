import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {PAN_LENGTH} from '#/domain/accountConstants';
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
  isDisabled: boolean;
};

/** A PAN in capitals, which is judged once it is whole. */
export function PanField({pan, onPan, problems, onProblems, isDisabled}: Props) {
  const message = pan.length === PAN_LENGTH ? problems.panNumber : undefined;

  function changePan(text: string) {
    if (!validatePan(text) || text.length > PAN_LENGTH) return;
    onPan(text.toUpperCase());
    if (text.length < PAN_LENGTH) return;
    onProblems({date: problems.date, ...validatePANNumber(text)});
    dismissKeyboard();
  }

  return (
    <KvInputBox
      label="PAN"
      placeholder="Enter your PAN"
      autoCapitalize="characters"
      keyboardType={getPanKeyboardType(pan)}
      returnKeyType="done"
      testID="textinput-open-invest-account-pan"
      value={pan}
      onChangeValue={changePan}
      isDisabled={isDisabled}
      isError={!!message}
      suggestMsg={
        message && <InputInfo message={message} infoLink={problems.isDuplicate ? duplicatePanInfo : ''} />
      }
    />
  );
}
