import {record} from './recorder';

export type BundleUpdate = {downloadUrl: string; bundleNumber: number | string; force?: boolean};

/** The browser always runs the newest bundle: nothing is installed. */
export async function updateBundle(update: BundleUpdate): Promise<boolean> {
  record('bundleUpdate', 'update', update);
  return false;
}
