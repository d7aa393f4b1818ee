import {useAppDispatch, useAppSelector} from '#/state/store';
import {AssetSheet} from '../components/AssetSheet';
import {fixedDepositActions} from './slice';

/** Offers to update or delete the deposit that was tapped. */
export function UpdateOrDeleteModal() {
  const dispatch = useAppDispatch();
  const deposit = useAppSelector(state => state.fixedDeposit.selectedFundForUpdate);
  const isOpen = useAppSelector(state => state.fixedDeposit.shouldShowUpdateOrDeleteModal);
  return (
    <AssetSheet
      asset={deposit}
      isOpen={isOpen}
      onClose={() => dispatch(fixedDepositActions.toggleUpdateOrDeleteModal(false))}
      header={deposit?.instrument_name}
      update={{title: 'Update Fixed Deposit'}}
      remove={{title: 'Delete Account', subTitle: 'Delete this investment from Kovantra'}}
      question={{
        title: 'Delete Account?',
        message:
          'Your fixed deposit linked to this account will be removed from your Kovantra total wealth. Do you want to continue?',
      }}
      toast="FD Account Deleted"
    />
  );
}
