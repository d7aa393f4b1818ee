import {useState} from 'react';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {interestRateError, isRateText} from '../interestRate';

type Props = {value: string; onChange: (text: string) => void; label?: string; testID?: string};

/** A yearly rate in percent. It shows an error only after something was typed. */
export function InterestRateField({value, onChange, label, testID = 'textinput-interest-rate'}: Props) {
  const [isTouched, setTouched] = useState(false);
  const error = isTouched ? interestRateError(value) : '';
  return (
    <KvInputBox
      label={label}
      placeholder="Enter interest rate"
      suffix="%"
      keyboardType="decimal-pad"
      maxLength={5}
      testID={testID}
      value={value}
      onChangeValue={text => {
        if (!isRateText(text)) return;
        setTouched(true);
        onChange(text);
      }}
      isError={!!error}
      suggestMsg={error ? <InputInfo message={error} /> : null}
    />
  );
}
