import {useEffect} from 'react';
import {useRead} from '#/state/store';
import {reportShortInvestGroup, shortInvestGroup, variantOf} from './shortInvest';

/** Empty for investors who take the usual way to invest. */
export function useShortInvestVariant() {
  const group = useRead(shortInvestGroup);
  useEffect(() => reportShortInvestGroup(group), [group]);
  return variantOf(group);
}
