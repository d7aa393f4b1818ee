import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {BottomButton} from '#/features/financial-plan/components/BottomButton';
import {useColumnSize} from '#/platform/column';
import {dismissKeyboard} from '#/platform/keyboard';
import type {Asked} from '../chat';
import {acceptedText} from '../questions';
import {chatStyles} from './chatStyles';

/** On screens narrower than this, the words stand above the amount instead of beside it. */
const WIDE = 375;

export function AnswerRow({question}: {question: Asked}) {
  const [text, setText] = useState('');
  const [error, setError] = useState<string>();
  const isPrefixAbove = useColumnSize().width < WIDE && question.isAmount;
  const answer = Number(text);
  const isBlocked = !!error || !answer;

  function change(typed: string) {
    const digits = acceptedText(typed);
    if (digits === undefined) return;
    setText(digits);
    setError(question.check(digits));
  }

  function handleClick() {
    if (isBlocked) return;
    const refusal = question.checkAtEnd?.(answer);
    if (refusal) return setError(refusal);
    dismissKeyboard();
    question.onAnswer(answer);
  }

  return (
    <View style={[a.px16, a.py12]}>
      <View style={[a.flexRow, a.alignItemsEnd, a.justifyContentSpaceBetween, a.gap8]}>
        <KvInputBox
          testID={question.id}
          aria-label={question.name}
          label={isPrefixAbove ? question.prefix : undefined}
          prefix={!isPrefixAbove && question.prefix}
          placeholder={question.placeholder}
          formatInputWithCommas={question.isAmount}
          keyboardType="decimal-pad"
          autoCapitalize="none"
          autoFocus
          showContainerBorder
          bottomMargin={chatStyles.inputWidth}
          value={text}
          isError={!!error}
          onChangeValue={change}
          onSubmit={handleClick}
        />
        <BottomButton handleNextClick={handleClick} disable={isBlocked} />
      </View>
      {!!error && <InputInfo message={error} />}
    </View>
  );
}
