import {AppConfig} from '#/services/config';
import {originOf, readMessage} from '#/services/webPages';
import {guardPerson} from '#/state/guard';
import {getCurrentRouteName} from '#/state/navigationRef';
import {dispatch, getState} from '#/state/store';
import {createStockProfiles, externalInvestmentActions} from '../externalInvestmentSlice';
import {expectNewVersion, reloadHoldings} from './afterImport';
import {INDIAN_STOCKS} from './constants';
import type {BrokerLogin} from './records';

export const isBrokerPage = (address: string) => originOf(address) === originOf(AppConfig.BASTIONE_API_URL);

/** Only the broker's pages, and the page to which the login returns, may report that it has succeeded. */
export const mayReportLogin = (origin: string) =>
  isBrokerPage(origin) || origin === originOf(AppConfig.HOST_NAME);

/** The query that finds the active member's stock profile. */
export function stockProfileKey() {
  const {leadID, activeMember} = getState().user;
  return {product: INDIAN_STOCKS, customer_id: `${leadID}-${activeMember?.id}`};
}

/** Saves the active member's stock profile, and returns what the login's address needs; undefined if saving failed. */
export async function prepareBrokerLogin(): Promise<BrokerLogin | undefined> {
  const {activeMember, emailContact} = getState().user;
  if (!activeMember?.id) return undefined;
  const profile = {
    ...stockProfileKey(),
    investor_id: activeMember.id,
    email: emailContact?.communication_id,
    pan_number: activeMember.masked_pan,
    date_of_birth: activeMember.date_of_birth,
  };
  const answer = await dispatch(createStockProfiles({data: {profile}}));
  const saved = createStockProfiles.fulfilled.match(answer) ? answer.payload.data.profile : undefined;
  const redirect_url = `${AppConfig.HOST_NAME}/zerodha-auth`;
  return saved && {customer_id: saved.customer_id, redirect_url, profile_id: saved.id};
}

export const isLoginInFront = () => getCurrentRouteName() === 'zerodha_login_view';

/**
 * Returns the `onMessage` of the active member's login. The first success reloads the holdings, and calls
 * `goOn` to leave the page, unless the investor has gone elsewhere.
 */
export function brokerMessageHandler(goOn: (memberId: string) => void) {
  const isCurrent = guardPerson();
  const memberId = getState().user.activeMember?.id ?? '';
  let isLinked = false;
  return (text: string) => {
    if (isLinked || !isCurrent() || readMessage(text)?.type !== 'success') return;
    isLinked = true;
    dispatch(externalInvestmentActions.setLinkZerodhaSuccessValue({memberId, isDue: true}));
    expectNewVersion();
    reloadHoldings();
    if (isLoginInFront()) goOn(memberId);
  };
}
