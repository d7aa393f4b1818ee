import {useAppSelector} from '#/state/store';

/**
 * What a reader of the registration tells, anew at every answer of the service: `useRegistration(isNRI)`. Readers look
 * into the store themselves, so a screen that calls one while it draws would keep its first answer.
 */
export const useRegistration = <Value>(read: () => Value) => useAppSelector(() => read());
