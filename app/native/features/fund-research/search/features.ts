/*
 * Searches the app's features for a text and opens a chosen one. The search dispatches a thunk and
 * flattens its answer, so that a group never appears itself if it has members.
 */
import type {Feature} from '#/features/funds/records';
import {investActions} from '#/features/invest/investMfSlice';
import {openExternalLink} from '#/services/analytics/urls';
import {quietly} from '#/services/quietly';
import {dispatch} from '#/state/store';
import {globalSearchEvents} from '../events';
import {getSearchFeatures} from '../searchFundSlice';

/** Replaces each group of features by its members. */
const processFeatures = (items?: readonly Feature[] | null) =>
  (items ?? []).flatMap(item => (item.sub_features?.length ? item.sub_features : [item]));

/** Resolves with undefined if the search fails. */
export async function findFeatures(text: string) {
  const answer = await quietly(() => dispatch(getSearchFeatures(text)));
  // An empty list means that nothing matched, undefined that the request failed. useGlobalSearch
  // relies on the difference to keep its earlier features after a failure.
  return getSearchFeatures.fulfilled.match(answer) ? processFeatures(answer.payload.data?.items) : undefined;
}

export function openFeature({deep_link}: Feature) {
  globalSearchEvents.onClick.featureSearchClick();
  dispatch(investActions.setIsInvestDiy(false));
  openExternalLink(deep_link);
}
