import type {ComponentProps} from 'react';
import {InputCloseSmall} from '#/components/icons/InputCloseSmall';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {validateName} from '#/domain/validators';

type Props = Omit<
  ComponentProps<typeof KvInputBox>,
  'value' | 'onChangeValue' | 'suffixIcon' | 'suffixClick'
> & {
  value: string;
  onChangeValue: (name: string) => void;
  /** Offers to empty the field. */
  isClearable?: boolean;
};

/** Takes letters and spaces; any other key changes nothing. */
export const NameInput = ({onChangeValue, isClearable = false, ...input}: Props) => (
  <KvInputBox
    autoCapitalize="words"
    {...input}
    onChangeValue={text => {
      if (!validateName(text).name) onChangeValue(text);
    }}
    suffixIcon={isClearable && input.value !== '' && !input.isDisabled && <InputCloseSmall />}
    suffixClick={() => onChangeValue('')}
  />
);
