import {useEffect, useState} from 'react';
import {getState} from '#/state/store';
import {getMemberId} from '../readers';

/** In memory only, for these are people's personal details. */
const typed = new Map<string, unknown>();

/**
 * Like `useState`, for what is typed into a screen's form. Whoever leaves before it is saved, or loses the connection,
 * finds it there again.
 */
export function useTyped<Form>(screen: string, begin: () => Form) {
  const [key] = useState(() => `${screen} of ${ownerOfForms()}`);
  const [untouched] = useState(begin);
  const state = useState(() => (typed.get(key) as Form | undefined) ?? untouched);
  const [form] = state;
  useEffect(() => {
    // A form that was only looked at begins anew, with what the service knows by then.
    if (form === untouched) typed.delete(key);
    else typed.set(key, form);
  }, [key, form, untouched]);
  return state;
}

/** A new relative has no id yet, and the next person to log in mustn't find their name. */
export const ownerOfForms = () => `${getState().user.leadID} ${getMemberId()}`;

/** Called once the service has what was typed. */
export function forgetTyped(screen: string, owner = ownerOfForms()) {
  for (const key of typed.keys())
    if (key.startsWith(`${screen} `) && key.endsWith(` of ${owner}`)) typed.delete(key);
}
