import {useEffect} from 'react';
import {isNri} from '#/features/payments/rules';
import {userActions} from '#/features/portfolio/user/userSlice';
import {useOnFocus} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {withdrawActions} from '../slice';

/** Keeps the chosen account the selected one, and knows whether text messages reach its owner. */
export function useWizardAccount() {
  const dispatch = useAppDispatch();
  const account = useAppSelector(state => state.withdrawMf.chosenAccount);
  const details = useAppSelector(state => state.user.productAccountDetailsResponse[account?.id ?? '']);
  const isAbroad = !!details && isNri(details);

  useEffect(() => {
    dispatch(withdrawActions.setIsNriStatus(isAbroad));
  }, [dispatch, isAbroad]);

  useOnFocus(() => {
    if (account) dispatch(userActions.setSelectedProductAccount(account));
  });
}
