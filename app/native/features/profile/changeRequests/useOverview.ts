import {AlertDiscardChanges} from '#/components/primary/vantile/sheets/AlertDiscardChanges';
import {useStackNavigation} from '#/state/hooks';
import type {FiledFlag} from '../params';
import type {AccountOfMember} from './WithAccount';

/** A form's two ways to the overview of its own account. */
export function useOverview({member, account}: AccountOfMember, flag: FiledFlag) {
  const navigation = useStackNavigation();
  function open(isFiled: boolean) {
    navigation.pop();
    navigation.navigate('nft_form', {memberId: member.id, accountId: account.id, [flag]: isFiled});
  }
  return {
    showFiled: () => open(true),
    discard: () => AlertDiscardChanges().then(isSure => isSure && navigation.isFocused() && open(false)),
  };
}
