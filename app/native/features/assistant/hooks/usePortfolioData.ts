import {useEffect} from 'react';
import {loadTransactions} from '#/features/financial-plan/runningSips';
import {getState, useAppSelector} from '#/state/store';
import {getGoals, hasPlan} from '../planning';

/** Keeps the transactions and the plan's figures up to date while the chat is open. */
export function usePortfolioData() {
  const transactions = useAppSelector(state => state.transactions.allTransactions);
  useEffect(() => {
    if (!transactions) loadTransactions();
    if (hasPlan(getState())) getGoals();
  }, [transactions]);
}
