import {device} from '../recorder';

/** What the store knows of the link that led to the install: a query, or "" (always on iOS). */
export const installReferrer = async (): Promise<string> => device.installReferrer;
