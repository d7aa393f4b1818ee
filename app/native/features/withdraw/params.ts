import {WITHDRAW_INTENT_TYPE} from '#/domain/accountConstants';
import {isSet} from '#/state/linkTexts';
import type {WithdrawIntent} from './constants';

type WithdrawParams = {
  /** In any case; a withdrawal without it. */
  intent?: string;
  /** Opened for one investment, which the other parameters name. From a link it is a text. */
  isFromFundDetailsPage?: boolean | string;
  product_account_id?: string;
  member_id?: string;
  fund_id?: string;
  offering?: string;
  /** Which of the fund's folios; the first without it. */
  folio_number?: string;
  current_value?: string | number;
};

/** Whatever a link says, the wizard runs with one of its four intents. */
export const intentOf = (params?: WithdrawParams): WithdrawIntent =>
  Object.values(WITHDRAW_INTENT_TYPE).find(intent => intent === String(params?.intent).toUpperCase()) ??
  WITHDRAW_INTENT_TYPE.WITHDRAW;

export const isForOneFund = (params?: WithdrawParams) => isSet(params?.isFromFundDetailsPage);

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      withdraw_search_fund: undefined;
      withdraw_mf: WithdrawParams | undefined;
    }
  }
}
