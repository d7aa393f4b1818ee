import {openExternalLink} from '#/features/engagement/urls';
import {investActions} from '#/features/invest/investMfSlice';
import {dispatch} from '#/state/store';
import {globalSearchEvents} from '../events';
import type {Feature} from '../records';
import {getSearchFeatures} from '../searchFundSlice';

/** A group stands for its members. */
const processFeatures = (items: readonly Feature[] = []) =>
  items.flatMap(item => (item.sub_features?.length ? item.sub_features : [item]));

/** Nothing where the search failed. */
export async function findFeatures(text: string) {
  const answer = await dispatch(getSearchFeatures(text));
  return getSearchFeatures.fulfilled.match(answer) ? processFeatures(answer.payload.data?.items) : undefined;
}

export function openFeature({deep_link}: Feature) {
  globalSearchEvents.onClick.featureSearchClick();
  dispatch(investActions.setIsInvestDiy(false));
  openExternalLink(deep_link);
}
