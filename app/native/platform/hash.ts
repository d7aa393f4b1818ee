import {sha256} from '@noble/hashes/sha2.js';

/**
 * The SHA-256 digest of a text as standard Base64 with padding. It returns at once: the platforms' own digests are
 * asynchronous.
 */
export const sha256Base64 = (text: string) =>
  btoa(String.fromCharCode(...sha256(new TextEncoder().encode(text))));
