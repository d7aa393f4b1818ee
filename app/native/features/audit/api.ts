import {BASE_URL, type HttpOptions} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import {Http} from '#/services/http';
import type {AuditRecommendations} from './recommendations';

const REPORT_TIMEOUT = 20_000;

export const getExitRecommendations = async (options?: HttpOptions) => {
  const {path, service, version} = ApiEndpoints.portfolio_recommendation;
  const client = new Http(BASE_URL.KOVANTRA_API_URL, '', {
    ...options,
    service,
    version,
    timeout: REPORT_TIMEOUT,
  }).enableDevMock(() => import('#/mocks/audit').then(answers => answers.getExitRecommendations()));
  return (await client.httpGet<{data: AuditRecommendations}>(path)).data;
};
