import {useEffect, useState} from 'react';
import {deviceId} from '#/platform/deviceInfo';
import {sha256Base64} from '#/platform/hash';
import {randomId} from '#/platform/randomId';
import type {Challenge} from '#/services/authenticator';

/** Binds a login, which carries the challenge, to the later exchange of its refresh token, which carries the verifier. */
export class PKCECodeChallenge {
  static getCodeChallengeType = () => 's256';

  readonly codeVerifier: string;
  readonly codeChallenge: string;

  constructor({randomSalt}: {randomSalt: string}) {
    this.codeVerifier = randomId() + randomSalt;
    this.codeChallenge = sha256Base64(this.codeVerifier);
  }
}

/** A pair for as long as the screen shows; there is none until the device has told its id. */
export function usePkcePair() {
  const [pair, setPair] = useState<PKCECodeChallenge>();
  useEffect(() => {
    deviceId().then(
      randomSalt => setPair(new PKCECodeChallenge({randomSalt})),
      () => {},
    );
  }, []);
  return pair;
}

/** The fields of a login request that carry the challenge. */
export const challengeOf = (pair?: PKCECodeChallenge): Challenge => ({
  code_challenge: pair?.codeChallenge,
  code_challenge_method: PKCECodeChallenge.getCodeChallengeType(),
});
