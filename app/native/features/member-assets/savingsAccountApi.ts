import {call} from '#/services/call';
import {ApiEndpoints} from '#/services/endpoints';

type LinkRequest = {
  api_version: string;
  data: {
    kind: 'member';
    attributes: {
      id: string;
      contact: {kind: 'contact'; communication_id: string; contact_type: string; region_code: string};
    };
  };
};

type LinkAnswer = {data?: {attributes?: {redirection_url?: string}}} | null;

/** Gets the page on which a member allows the account aggregator to read their bank accounts. */
export const getAccountAggregatorLink = (body: LinkRequest) =>
  call.post<LinkAnswer>(ApiEndpoints.accountAggregator, {
    body,
    canned: {},
    holds: answer => !!answer?.data?.attributes?.redirection_url,
  });
