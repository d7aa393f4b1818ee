/*
 * Finds a fund by its key on mount, then requests its opinions, NAV history and AMC, and gives the
 * caller the fund and the selected range. Responses are shared through the store: the fund is read
 * from the factsheet slice, which is invalidated on unmount. The caller hears either that the fund
 * is missing or, once the details have been tried, that it is loaded.
 */
import {useState} from 'react';
import {getFactSheetSeachPayload} from '#/features/funds/payloads';
import type {FundKey, FundRecord} from '#/features/funds/records';
import {logFirebaseEvent} from '#/services/analytics/events';
import {investJourneyEvents} from '#/services/analytics/investEvents';
import {HTTP_ERROR_STATUS_CODE} from '#/services/client';
import {quietly} from '#/services/quietly';
import {useOnMount} from '#/state/hooks';
import {dispatch, getState, useAppSelector} from '#/state/store';
import {useGuard} from '#/state/useGuard';
import {
  factSheetActions,
  getAdvisoryCatagoryOpinions,
  getAdvisoryOpinions,
  getAmc,
  getFactSheetSearchV2,
  getHistoricalNavV2,
} from '../factSheetSlice';
import {getCategoryDetails, periodOfRange} from './figures';

const THREE_YEARS = 3;

/** Loads the fund first, and then everything else on the factsheet. */
export function useFactSheet(
  key: FundKey,
  {onLoaded, onMissing}: Record<'onLoaded' | 'onMissing', () => void>,
) {
  const guard = useGuard({inBackground: true});
  const [range, setRange] = useState(THREE_YEARS);
  // Undefined while the slice is loading, even if it still holds an earlier fund.
  const fund = useAppSelector(({factSheet}) => (factSheet.isLoading ? undefined : factSheet.fundDataV2));

  async function load() {
    const isCurrent = guard.begin();
    const found = await findFund(key);
    // A run that is no longer current stops after either wait, so it neither calls back nor logs a
    // page view.
    if (!isCurrent()) return;
    if (!found) return onMissing();
    await loadDetails(found, THREE_YEARS, key.fundUUID);
    if (!isCurrent()) return;
    // The event includes the category's badge, read from opinions that `loadDetails` requests, so
    // it must come after that.
    logPageView(found);
    onLoaded();
  }

  useOnMount(() => {
    load();
    return () => void dispatch(factSheetActions.invalidate());
  });

  function chooseRange(index: number) {
    // Needs a loaded fund for the request, and ignores a press on the range already selected.
    if (!fund?.fund_id || index === range) return;
    setRange(index);
    loadDetails(fund, index, key.fundUUID);
  }

  return {fund, range, chooseRange};
}

async function findFund(key: FundKey) {
  const body = getFactSheetSeachPayload(key);
  // A key that gives no payload, a failed search and an empty result all return undefined, which
  // leads to `onMissing`.
  if (!body) return undefined;
  const result = await dispatch(getFactSheetSearchV2(body));
  return getFactSheetSearchV2.fulfilled.match(result) ? result.payload.data.data?.items?.[0] : undefined;
}

/** The factsheet stays open without those that fail. */
const loadDetails = (fund: FundRecord, range: number, fund_uuid: string | undefined) =>
  quietly(() =>
    Promise.all([
      dispatch(getAdvisoryOpinions()),
      dispatch(getHistoricalNavV2({fund_id: fund.fund_id, fund_uuid, ...periodOfRange(range)})),
      fund.amc_slug &&
        dispatch(getAmc({amcSlug: fund.amc_slug, handleApiErrors: HTTP_ERROR_STATUS_CODE.ALL})),
      dispatch(getAdvisoryCatagoryOpinions({fund_recommendation_rating: fund.fund_recommendation_rating})),
    ]),
  );

function logPageView({name, asset_class, sub_asset_class, fund_recommendation_rating}: FundRecord) {
  const category = getCategoryDetails(
    getState().factSheet.advisoryCatagoryOpinions,
    fund_recommendation_rating ?? 0,
  );
  investJourneyEvents.onLoad.fundFactSheetEvents({
    fund_name: name,
    kv_opinion: category?.badge,
    sub_asset_class,
    asset_class,
  });
  logFirebaseEvent('fund_factsheet_pv');
}
