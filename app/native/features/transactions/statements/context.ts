import {createContext, useEffect, useEffectEvent} from 'react';
import {useAppSelector} from '#/state/store';
import {API_STATUS} from '../statementsSlice';
import type {StatementInputs} from './api';

/** A page hands its inputs to the screen around it, whose button waits until there are some. */
export const StatementContext = createContext({setPayloadForEmail: (_payload?: StatementInputs) => {}});

/**
 * Asks whether the selected investor has anything to report, whenever that is due. Returns whether the answer is still
 * awaited.
 */
export function useStatementLoad(load: (investorId: string) => unknown) {
  const investorId = useAppSelector(state => state.user.selectedProductAccount?.member_id);
  const isDue = useAppSelector(state => state.statements.apiStatus === API_STATUS.REQUEST_INITIATED);
  const ask = useEffectEvent(load);
  useEffect(() => {
    if (investorId && isDue) ask(investorId);
  }, [investorId, isDue]);
  return !!investorId && isDue;
}
