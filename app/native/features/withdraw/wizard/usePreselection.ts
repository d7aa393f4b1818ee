import {useNavigation} from '@react-navigation/native';
import type {StackNavigationProp} from '@react-navigation/stack';
import {useEffect, useEffectEvent} from 'react';
import type {Routes} from '#/state/routes';
import {useWizardParams} from './useWizardParams';

type Preselection<Choice> = {
  /** What the route names, if it is among the choices. */
  named: Choice | undefined;
  isReady?: boolean;
  onChoose: (choice: Choice) => void;
  onGiveUp: () => void;
};

/**
 * If the wizard was opened for one investment, a step chooses by itself. Where it can't, the wizard goes on as if opened for
 * none.
 */
export function usePreselection<Choice extends {disabled: boolean; reason?: string}>({
  named,
  isReady = true,
  onChoose,
  onGiveUp,
}: Preselection<Choice>) {
  const navigation = useNavigation<StackNavigationProp<Routes, 'withdraw_mf'>>();
  const {isFromFundDetailsPage} = useWizardParams();

  const preselect = useEffectEvent(() => {
    if (named && !named.disabled && !named.reason) return onChoose(named);
    navigation.setParams({
      isFromFundDetailsPage: false,
      product_account_id: '',
      member_id: '',
      fund_id: '',
      offering: '',
      folio_number: '',
    });
    onGiveUp();
  });
  useEffect(() => {
    if (isFromFundDetailsPage && isReady) preselect();
  }, [isFromFundDetailsPage, isReady]);
}
