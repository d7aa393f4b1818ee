/*
 * Puts an account's exits back to the recommended ones, either at once or after the investor has
 * agreed in an alert.
 */
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {dispatch} from '#/state/store';
import {brokerOf} from './account';
import {auditEvents} from './events';
import type {RebalanceInfo} from './records';
import {resetSelectedRecommendedExits} from './slice';

/**
 * An investor can have an account with each broker, so the id alone wouldn't tell which one to
 * reset.
 */
export const restoreExits = (account: RebalanceInfo) =>
  dispatch(resetSelectedRecommendedExits({broker: brokerOf(account), investorId: account.investorId}));

export function askToReset(account: RebalanceInfo, onReset?: () => void) {
  auditEvents.resetCustomiseExitRecommendation.onLoad('Reset Customisations PV');
  KvAlert({
    title: 'Reset to Kovantra Recommendations?',
    message: 'You have customised your exit funds and amounts. Do you want to reset?',
    rejectText: 'No',
    acceptText: 'Yes',
    // The dispatch comes first, so `onReset` already finds the restored exits in the store.
    handleAccept: () => {
      restoreExits(account);
      onReset?.();
    },
    options: {cancelable: true},
  });
}
