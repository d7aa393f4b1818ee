import {type RouteProp, useNavigation, useRoute} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {CircleCheck} from '#/components/icons/CircleCheck';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {WealthScreenEvents} from '#/features/wealth/events';
import type {Routes} from '#/state/routes';

/** Says what another screen wants said on a home tab: that a plan was closed, for one. */
export function useRouteToast() {
  const navigation = useNavigation();
  const {params} = useRoute<RouteProp<Routes, 'home_tab' | 'wealth_tab'>>();
  const showToast = useToast();
  const show = useEffectEvent((message: string) => {
    showToast({message, icon: <CircleCheck stroke={baseColors.white} />});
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
  const message = params?.toastMessage;
  useEffect(() => {
    if (message) show(String(message));
  }, [message]);
}
