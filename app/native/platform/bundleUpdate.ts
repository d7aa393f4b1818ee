import * as Updates from 'expo-updates';

export type BundleUpdate = {downloadUrl: string; bundleNumber: number | string; force?: boolean};

/**
 * Fetches the bundle whose signed manifest lies at `downloadUrl` and installs it, at once with `force`, else at the next
 * start. The system discards a bundle whose signature doesn't fit the app's certificate. False when nothing was installed.
 */
export async function updateBundle({downloadUrl, force}: BundleUpdate): Promise<boolean> {
  if (!Updates.isEnabled) return false;
  Updates.setUpdateURLAndRequestHeadersOverride({updateUrl: downloadUrl, requestHeaders: {}});
  const {isNew} = await Updates.fetchUpdateAsync();
  if (isNew && force) await Updates.reloadAsync();
  return isNew;
}
