import {randomUUID} from 'expo-crypto';

/** A random UUID of version 4, in lower case. */
export const randomId = () => randomUUID().toLowerCase();
