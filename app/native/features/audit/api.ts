import {type Body, call} from '#/services/call';
import type {HttpOptions} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import type {AuditRecommendations} from './recommendations';

const REPORT_TIMEOUT = 20_000;

export const getExitRecommendations = async (options?: HttpOptions) => {
  const answer = await call.get<Body<AuditRecommendations>>(ApiEndpoints.portfolio_recommendation, {
    ...options,
    timeout: REPORT_TIMEOUT,
    holds: ({data}) => Array.isArray(data.exits),
    canned: () => import('#/mocks/audit').then(answers => answers.getExitRecommendations()),
  });
  return answer.data;
};
