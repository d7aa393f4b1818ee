import {type RouteProp, useNavigation, useRoute} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {useSuccessToast} from '#/components/primary/vantile/sheets/useSuccessToast';
import {WealthScreenEvents} from '#/features/wealth/events';
import type {Routes} from '#/state/routes';

/** Parameters whose message was shown. They stay on the route after the dashboard is closed, so they must be remembered here. */
const shownParams = new WeakSet<object>();

/** Shows a message that another screen has passed to a home tab, for example that a plan was closed. */
export function useRouteToast() {
  const navigation = useNavigation();
  const {params} = useRoute<RouteProp<Routes, 'home_tab' | 'wealth_tab'>>();
  const showSuccess = useSuccessToast();
  const show = useEffectEvent((message: string) => {
    showSuccess(message);
    if (!params?.isCloseFlow) return;
    WealthScreenEvents.onLoad.toastEvents('Plan Closed', params);
    navigation.setParams({
      toastMessage: null,
      isCloseFlow: false,
      offeringCode: null,
      goal_plan: null,
      offeringTemplateCode: null,
      offeringName: null,
    });
  });
  useEffect(() => {
    if (!params?.toastMessage || shownParams.has(params)) return;
    shownParams.add(params);
    show(String(params.toastMessage));
  }, [params]);
}
