import {useEffect, useState} from 'react';
import {getMemberId} from './readers';

/** In memory only, for these are people's personal details. */
const typed = new Map<string, unknown>();

/**
 * Like `useState`, for what is typed into a screen's form. Whoever leaves before it is saved, or loses the connection,
 * finds it there again.
 */
export function useTyped<Form>(screen: string, begin: () => Form) {
  const [key] = useState(() => `${screen} of ${getMemberId()}`);
  const state = useState(() => (typed.get(key) as Form | undefined) ?? begin());
  const [form] = state;
  useEffect(() => {
    typed.set(key, form);
  }, [key, form]);
  return state;
}

/** The service has it now. */
export function forgetTyped(screen: string) {
  for (const key of typed.keys()) if (key.startsWith(`${screen} `)) typed.delete(key);
}
