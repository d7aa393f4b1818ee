import {useEffect} from 'react';
import {isNri} from '#/features/payments/rules';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {withdrawActions} from '../slice';

/** The account whose funds are sold. Also tells the store whether text messages reach its owner. */
export function useWizardAccount() {
  const dispatch = useAppDispatch();
  const account = useAppSelector(state => state.withdrawMf.chosenAccount);
  const details = useAppSelector(state => state.user.productAccountDetailsResponse[account?.id ?? '']);
  const isAbroad = !!details && isNri(details);

  useEffect(() => {
    dispatch(withdrawActions.setIsNriStatus(isAbroad));
  }, [dispatch, isAbroad]);

  return account;
}
