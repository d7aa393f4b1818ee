import {createAttempts} from '#/state/guard';

/** Of all logins only the latest may store, navigate or log out: a late answer would put one person's account over the next one's. */
export const logins = createAttempts();
