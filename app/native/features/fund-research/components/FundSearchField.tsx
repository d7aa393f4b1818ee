import {useRef} from 'react';
import type {TextInput} from 'react-native';
import {InputCloseSmall} from '#/components/icons/InputCloseSmall';
import {SearchMagnifier} from '#/components/icons/SearchMagnifier';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {useAppSelector} from '#/state/store';

export const SEARCH_DELAY = 500;
export const LEAST_LETTERS = 3;

type Props = {
  /** The slice with the text. Read here, so that typing redraws only this field and not the whole screen. */
  of: 'diyReducer' | 'searchFund';
  onType: (text: string) => void;
  onClear: () => void;
  placeholder?: string;
  /** Focuses the field when it appears, and again after it is cleared. */
  autoFocus?: boolean;
};

export function FundSearchField({
  of,
  onType,
  onClear,
  placeholder = 'Search any mutual funds',
  autoFocus,
}: Props) {
  const text = useAppSelector(state => state[of].searchValue);
  const field = useRef<TextInput>(null);
  function clear() {
    onClear();
    if (autoFocus) field.current?.focus();
  }
  return (
    <KvInputBox
      ref={field}
      testID="textinput-fundsearch"
      placeholder={placeholder}
      autoFocus={autoFocus}
      autoCapitalize="none"
      returnKeyType="search"
      showContainerBorder
      bottomMargin={[a.mx12, a.mt4, a.mb12]}
      prefix={<SearchMagnifier />}
      suffixIcon={text ? <InputCloseSmall /> : undefined}
      suffixClick={clear}
      value={text}
      onChangeValue={onType}
    />
  );
}
