import * as Updates from 'expo-updates';

export type BundleUpdate = {
  /** Where the new bundle's signed manifest lies. */
  downloadUrl: string;
  bundleNumber: number | string;
  /** Goes over to the new bundle at once, not at the next start. */
  force?: boolean;
  /** Without the key that this build checks signatures with, nothing is fetched. */
  signingKey: string;
};

/** Fetches and installs a bundle. The system discards one whose signature doesn't fit. False when nothing was installed. */
export async function updateBundle({downloadUrl, force, signingKey}: BundleUpdate): Promise<boolean> {
  if (!signingKey || !Updates.isEnabled) return false;
  try {
    Updates.setUpdateURLAndRequestHeadersOverride({updateUrl: downloadUrl, requestHeaders: {}});
    const {isNew} = await Updates.fetchUpdateAsync();
    if (isNew && force) await Updates.reloadAsync();
    return isNew;
  } catch {
    return false;
  }
}
