/** Why a sign-in came to nothing. */
type GoogleFailure = 'cancelled' | 'in progress' | 'no services' | 'other';

export const googleSignIn = {
  isOffered: () => false,
  configure(_iosClientId: string) {},
  /** Lets the person choose an account, also when one is signed in already. Rejects with the service's error. */
  signIn: (): Promise<{email: string; accessToken: string}> =>
    Promise.reject(new Error('No Google sign-in in the browser')),
  failureOf: (_error: unknown): GoogleFailure => 'no services',
};
