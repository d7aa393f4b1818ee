/*
 * Turns a rule, the stored form and the typed text into the props of an amount field. Typed text
 * stays local until `store` is called, and the earlier answer is shown as long as nothing was
 * typed.
 */
import {useState} from 'react';
import {numberIn} from '#/domain/amounts';
import {isSameData} from '#/domain/utilities';
import type {Answer} from '#/features/planner/records';
import {dispatch, useAppSelector} from '#/state/store';
import {useIsSmallPhone} from '../hooks/useIsSmallPhone';
import {AMOUNT_RULES, type AmountStep, limitError} from './amountRules';

/** The amount for a question, checked by its rule. Starts with the answer that was given before. */
export function useAmountAnswer(step: AmountStep) {
  const rule = AMOUNT_RULES[step];
  const earlier = useAppSelector(state =>
    numberIn((state.form[rule.field] as Answer) || rule.suggested?.(state)),
  );
  // The filter makes a new array on each run, so results are compared by content to avoid needless
  // renders.
  const known = useAppSelector(
    state => rule.known?.(state).filter(({amount}) => amount !== 0) ?? [],
    isSameData,
  );
  const isSmall = useIsSmallPhone();
  const [typed, setTyped] = useState<string>();

  const isAsked = known.every(({leavesEntry}) => leavesEntry);
  const isTouched = typed !== undefined;
  const text = isAsked ? (typed ?? String(earlier || '')) : '';
  const error = limitError(rule.subject, text) || (isTouched && rule.floorError?.(numberIn(text))) || '';
  // With 'once cleared', an empty field that was never touched is stored as '' and a cleared one
  // as '0'.
  const empty = rule.storesZero === 'always' || (rule.storesZero && isTouched) ? '0' : '';

  return {
    known,
    isAsked,
    isEmpty: !text,
    isBlocked: !!error || (!!rule.floorError && !text),
    store: () => dispatch(rule.set(text || empty)),
    field: {
      testID: `textinput-${step}`,
      label: known.length ? rule.entryLabel : undefined,
      placeholder: rule.placeholder,
      suffix: isSmall && !text ? undefined : rule.suffix,
      autoFocus: rule.autoFocus,
      value: text,
      error,
      // An ignored zero puts the previous text back, while clearing the field still works.
      onChangeValue: (next: string) => setTyped(rule.ignoresZero && next && !Number(next) ? text : next),
    },
  };
}
