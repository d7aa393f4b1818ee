import {record} from './recorder';

type BundleUpdate = {
  /** Where the new bundle's signed manifest lies. */
  downloadUrl: string;
  bundleNumber: number | string;
  /** Goes over to the new bundle at once, not at the next start. */
  force?: boolean;
  /** Without the key that this build checks signatures with, nothing is fetched. */
  signingKey: string;
};

/** The browser always runs the newest bundle: nothing is installed. */
export async function updateBundle({signingKey: _key, ...update}: BundleUpdate): Promise<boolean> {
  record('bundleUpdate', 'update', update);
  return false;
}
