import {useState} from 'react';
import {INSTRUMENT_PRODUCT_GROUP, MUTUAL_FUND_TYPE} from '#/features/portfolio/wealth/aggregationKeys';
import {useFundSplit} from '../holdings/useProductHoldings';
import {type FundTab, type ProductView, settleTab} from './productRules';

const {KOVANTRA, EXTERNAL} = MUTUAL_FUND_TYPE;

/** Which tab is open: funds held through Kovantra, or elsewhere. The investor's choice is kept until the figures change. */
export function useFundTab(view: ProductView, selectedTab: string | undefined, isEmbedded: boolean) {
  const split = useFundSplit(view);
  const asked: FundTab = selectedTab === EXTERNAL ? EXTERNAL : KOVANTRA;
  const figures = `${split.kovantraInvestment} ${split.externalInvestment}`;
  const [held, hold] = useState({asked, figures, tab: settleTab(asked, split, isEmbedded)});

  const isStale = held.asked !== asked || held.figures !== figures;
  const tab = isStale ? settleTab(held.asked === asked ? held.tab : asked, split, isEmbedded) : held.tab;
  if (isStale) hold({asked, figures, tab});

  const choose = (chosen: FundTab) => hold({asked, figures, tab: chosen});
  return [view.product_group === INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS ? tab : KOVANTRA, choose] as const;
}
