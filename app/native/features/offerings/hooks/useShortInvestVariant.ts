import {useEffect} from 'react';
import {useRead} from '#/state/store';
import {reportShortInvestGroup, shortInvestGroup, variantOf} from '../shortInvest';

/** Empty for who takes the usual way to invest. */
export function useShortInvestVariant() {
  const group = useRead(shortInvestGroup);
  useEffect(() => reportShortInvestGroup(group), [group]);
  return variantOf(group);
}
