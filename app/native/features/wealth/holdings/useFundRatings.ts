import {useIsFocused} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {searchFundRatings} from '#/features/funds/api';
import {createAttributePayload} from '#/features/funds/payloads';
import {useGuard} from '#/state/useGuard';
import {type FundRatings, fundIdOf} from './filtering';
import type {ListedHolding} from './rows';

const PAGE_SIZE = 50;

/** The ratings and risk levels of these funds. Unknown funds are left out. */
export async function getFundRatings(ids: readonly string[]): Promise<FundRatings> {
  const pages = Array.from({length: Math.ceil(ids.length / PAGE_SIZE)}, (_, page) =>
    searchFundRatings({
      kind: 'fund',
      filter: {and: [createAttributePayload('fund_id', ids.slice(page * PAGE_SIZE, (page + 1) * PAGE_SIZE))]},
      query: '',
      items_per_page: PAGE_SIZE,
      includes: ['fund_id', 'fund_recommendation_rating', 'risk_level'],
    }),
  );
  const funds = (await Promise.all(pages)).flatMap(({data}) => data.data?.items ?? []);
  return new Map(funds.flatMap(fund => (fund.fund_id ? [[fund.fund_id, fund] as const] : [])));
}

/** Holdings contain neither rating nor risk, so both are loaded when a filter needs them. */
export function useFundRatings(funds: readonly ListedHolding[], isWanted: boolean) {
  const guard = useGuard({inBackground: true});
  const isFocused = useIsFocused();
  const [answer, setAnswer] = useState<{asked: string; ratings?: FundRatings; hasFailed?: boolean}>();
  const asked = isWanted
    ? funds
        .flatMap(fund => fundIdOf(fund) ?? [])
        .sort()
        .join()
    : '';
  const known = answer?.asked === asked ? answer : undefined;

  const isDue = !!asked && !known && isFocused;
  useEffect(() => {
    if (!isDue) return;
    const isCurrent = guard.begin();
    setAnswer({asked});
    getFundRatings(asked.split(',')).then(
      ratings => isCurrent() && setAnswer({asked, ratings}),
      () => isCurrent() && setAnswer({asked, hasFailed: true}),
    );
  }, [isDue, asked, guard]);

  return {
    ratings: known?.ratings,
    /** Until they have loaded, it isn't known which funds match. */
    isMissing: !!asked && !known?.ratings,
    hasFailed: !!known?.hasFailed,
    retry: () => setAnswer(undefined),
  };
}

export type RatingsLookup = ReturnType<typeof useFundRatings>;
