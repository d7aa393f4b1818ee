import {call} from '#/services/call';
import {BASE_URL, HTTP_ERROR_STATUS_CODE} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import {Http} from '#/services/http';
import type {UserDataRecord} from '#/services/kovaStore';

export type Expiry = {
  /** Without it the check itself has failed. */
  success?: boolean;
  user?: UserDataRecord['user'];
  latest_app_version?: string;
  /** This build may no longer run; the store has a newer one. */
  version_expired?: boolean;
  /** The update can't be skipped. */
  is_force_expired?: boolean;
  bundle_expired?: boolean;
  bundle_url?: string;
  bundle_version?: number | string;
  update_description?: string;
};

/** Whether the service still knows this build and its bundle. */
export const checkAppExpiry = (query: {bundle_version: number; version: string; platform: string}) =>
  call.get<Expiry | null>(ApiEndpoints.expiryCheck, {
    query,
    timeout: 30_000,
    handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
  });

/**
 * Whether the service takes a token that isn't the session's. Sent past the usual client, which would replace a refused token
 * by the session's own.
 */
export async function isTokenAccepted(token: string): Promise<boolean> {
  const {path, service, version} = ApiEndpoints.userDetails;
  const client = new Http(BASE_URL.KOVANTRA_API_URL, '', {service, version});
  const headers = (await client.getHeaders()).concat({
    Authorization: `Bearer ${token}`,
    'auth-access-token': token,
  });
  const address = [BASE_URL.KOVANTRA_API_URL + service, version].join('/') + path;
  return fetch(address, {headers: headers.toJSON() as Record<string, string>}).then(
    answer => answer.ok,
    () => false,
  );
}
