import {useEffect, useEffectEvent, useState} from 'react';
import {InputCloseSmall} from '#/components/icons/InputCloseSmall';
import {SearchMagnifier} from '#/components/icons/SearchMagnifier';
import {KvInputBox} from './KvInputBox';

/** The pause after which what was typed is searched for. */
const SEARCH_DELAY = 1000;

type Props = {
  getFilterData: (text: string) => void;
  placeholder?: string;
  autoFocus?: boolean;
  testID?: string;
};

export function KvSearchInput({getFilterData, placeholder, autoFocus, testID}: Props) {
  const [text, setText] = useState<string>();
  const filter = useEffectEvent(getFilterData);
  useEffect(() => {
    if (text === undefined) return;
    const timer = setTimeout(() => filter(text), SEARCH_DELAY);
    return () => clearTimeout(timer);
  }, [text]);

  return (
    <KvInputBox
      testID={testID}
      value={text}
      onChangeValue={setText}
      placeholder={placeholder}
      prefix={<SearchMagnifier />}
      suffixIcon={text ? <InputCloseSmall /> : undefined}
      suffixClick={() => setText('')}
      autoFocus={autoFocus}
      returnKeyType="search"
      showContainerBorder
    />
  );
}
