import {useEffect} from 'react';
import {engagementTriggers} from '#/services/analytics/engagementTriggers';
import {plotlineApp} from '#/services/analytics/widgets';
import {useOnMount} from '#/state/hooks';
import {WealthScreenEvents} from '../events';

export function useProductEvents(product_group: string) {
  useOnMount(() => void plotlineApp()?.trackPage(engagementTriggers.WEALTH_PRODUCT_SCREEN));
  useEffect(() => {
    WealthScreenEvents.onLoad.wealthLoadWithProps('Product View PV', {product_group});
  }, [product_group]);
}
