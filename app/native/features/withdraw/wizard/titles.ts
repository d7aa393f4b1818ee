import type {WithdrawIntent} from '../constants';

export const WIZARD_TITLES: Record<WithdrawIntent, string> = {
  WITHDRAW: 'Withdraw',
  SWITCH: 'Switch',
  STP: 'STP',
  SWP: 'SWP',
};
