const sdk = () =>
  require('@react-native-google-signin/google-signin') as typeof import('@react-native-google-signin/google-signin');

/** Why a sign-in came to nothing. */
type GoogleFailure = 'cancelled' | 'in progress' | 'no services' | 'other';

export const googleSignIn = {
  isOffered: () => true,
  configure(iosClientId: string) {
    sdk().GoogleSignin.configure({iosClientId: iosClientId || undefined});
  },
  /** Lets the person choose an account, also when one is signed in already. Rejects with the service's error. */
  async signIn(): Promise<{email: string; accessToken: string}> {
    const {GoogleSignin, statusCodes} = sdk();
    await GoogleSignin.hasPlayServices({showPlayServicesUpdateDialog: true});
    if (GoogleSignin.hasPreviousSignIn()) await GoogleSignin.signOut();
    await GoogleSignin.signIn();
    const account = GoogleSignin.getCurrentUser();
    if (!account) throw Object.assign(new Error('Sign-in cancelled'), {code: statusCodes.SIGN_IN_CANCELLED});
    const {accessToken} = await GoogleSignin.getTokens();
    return {email: account.user.email, accessToken};
  },
  failureOf(error: unknown): GoogleFailure {
    const {statusCodes} = sdk();
    const code = (error as {code?: string} | null)?.code;
    if (code === statusCodes.SIGN_IN_CANCELLED) return 'cancelled';
    if (code === statusCodes.IN_PROGRESS) return 'in progress';
    return code === statusCodes.PLAY_SERVICES_NOT_AVAILABLE ? 'no services' : 'other';
  },
};
