import {isSameId} from '#/domain/ids';
import {getAllMemberProductId, getAllMembersSelector} from '#/domain/members';
import {PLACEMENT_IDENTIFIER} from '#/services/config';
import {fetchFeatureFlags} from '#/services/featureFlagsSlice';
import {callFetchNocoDbRecords} from '#/services/nocoDbSlice';
import {poll} from '#/services/poll';
import {asQuietAsNow, quietly} from '#/services/quietly';
import {createAttempts, guardPerson} from '#/state/guard';
import {type dispatch as AppDispatch, getState} from '#/state/store';
import {AGGREGATED, DETAILED, VERSION} from '../wealth/aggregationKeys';
import {getAggregatorQuery, getDetailedFinancesQuery, getVersionQuery} from '../wealth/graphQueries';
import {callInvestmentSummary, firstRecordAfter, hasCome, usableDataServiceActions} from '../wealth/udsSlice';
import {
  callInvestmentAccountDetails,
  callMeJson,
  callUserActionItems,
  callUserDetails,
  getFeatureKeys,
} from './userActions';
import {userActions} from './userSlice';

type Dispatch = typeof AppDispatch;

export type ReloadOptions = {
  /** Everything, as after a login. */
  all?: boolean;
  /** With `all`: the profile has just been loaded. */
  isUserProfileExcluded?: boolean;
  /**
   * With `all`, after a login: also loads the to-dos, and what else home shows. If one of these fails, the load succeeds all
   * the same.
   */
  home?: boolean;
  /** Plans, user data and the financial plan. */
  me?: boolean;
  /** The profile, then its members' accounts. */
  userProfile?: boolean;
  /** The wealth figures, a second from now. */
  udsAggregate?: boolean;
  /** Every holding, a second from now. */
  udsFinance?: boolean;
  allProductAccouts?: boolean;
  /** Waits until the service has processed a change of the finances, and only then calls `cb`. */
  udsVersion?: boolean;
  cb?: () => void;
  /** How often to ask for the version at most; bulk imports take longer. */
  pollCount?: number;
  isMiniBulk?: boolean;
  isBulk?: boolean;
};

const QUERY_DELAY = 1000;
const VERSION_DELAY = 5000;
const MINI_BULK_TRIES = 10;
const BULK_TRIES = 20;
/** After this question `cb` is called even if nothing has changed. */
const LAST_TRY = 12;

const gapAfter = (attempt: number, maxCounts: number) =>
  maxCounts === MINI_BULK_TRIES ? 2000 : Math.max(1, Math.floor(attempt / 2)) * 2000;

const loads = {[AGGREGATED]: createAttempts(), [DETAILED]: createAttempts()};

/**
 * Loads totals or holdings a second from now, and again until they come: whoever doesn't find what they have just added would
 * add it twice. A newer load takes this one's place. `sendFirst` sends the first try, the others are quiet. Whoever began
 * without a record is asked for without end: the service may make it long after their first order.
 */
function loadLater(
  dispatch: Dispatch,
  request: {queryType: keyof typeof loads; query: string},
  sendFirst: typeof quietly,
) {
  const record = getState().uds.detailedInvestmentResponse;
  const times = record && !record.financial ? Number.POSITIVE_INFINITY : LAST_TRY;
  const load = async (attempt: number) => {
    const send = attempt === 0 ? sendFirst : quietly;
    return hasCome(await send(() => dispatch(callInvestmentSummary(request)))) || undefined;
  };
  const every = (attempt: number) => (attempt === 0 ? QUERY_DELAY : gapAfter(attempt, LAST_TRY));
  poll(load, {every, times, isCurrent: loads[request.queryType].begin(), waitsFirst: true});
}

/**
 * Home and its sections belong to features above this one, which it can't import. So the shell puts the functions that load
 * them in here.
 */
export const home = {
  /** Loads home's code while the session is still being renewed. */
  loadScreen: () => {},
  loadSections: () => {},
};

/**
 * Loads the user's data anew: after a login, and after every change that affects the user's wealth. Resolves when the data
 * that is needed at once is there, and rejects if a call for it fails. Once somebody else is logged in, it sends nothing more
 * and doesn't call `cb`. What is loaded after that opens an error page on failure only after a login, and never when this was
 * called `quietly`.
 */
export const fetchUserDetails = async (dispatch: Dispatch, leadId: string, options: ReloadOptions) => {
  const {all, me, userProfile, udsAggregate, udsFinance, udsVersion, cb} = options;
  const maxCounts =
    options.pollCount || (options.isMiniBulk && MINI_BULK_TRIES) || (options.isBulk && BULK_TRIES) || 1;
  const isCurrent = guardPerson();
  // `quietly` covers only what is sent before the first `await`, so later calls are wrapped anew.
  const send = asQuietAsNow();
  const inBackground: typeof quietly = all ? send : quietly;
  const totals = {query: getAggregatorQuery(leadId), queryType: AGGREGATED} as const;

  if (all) {
    const isMissing = () => isCurrent() && !getState().uds.investmentSummaryResponse;
    // Without any figures the app would show an investor that they own nothing. That may be true of whoever has no plan, or
    // only a goal that they have saved: then the graph has no record, and tells of no error. What this returns is called once
    // the plans have come too.
    const loadFigures = async () => {
      const answer = await dispatch(callInvestmentSummary(totals));
      if (!isMissing() || !callInvestmentSummary.rejected.match(answer)) return undefined;
      const record = firstRecordAfter(answer.payload);
      if (!record) throw answer.payload;
      return () => {
        if (!isMissing()) return;
        if (getState().user.userOfferings?.length && answer.payload?.data?.errors?.length)
          throw answer.payload;
        dispatch(usableDataServiceActions.setFirstRecord(record));
        // They may own something all the same, if the totals couldn't be reached: nothing else asks for these again.
        loadLater(dispatch, totals, quietly);
      };
    };
    // These calls don't need each other. A phone lets only a few go out at once, so what is waited for comes first.
    const data = send(() =>
      Promise.all([
        dispatch(callMeJson()).unwrap(),
        options.isUserProfileExcluded || dispatch(callUserDetails()).unwrap(),
        loadFigures(),
        dispatch(getFeatureKeys()).unwrap(),
      ]),
    );
    if (options.home) {
      fetchUserActionItems(dispatch, leadId);
      quietly(home.loadSections);
    }
    dispatch(fetchFeatureFlags(leadId));
    dispatch(callFetchNocoDbRecords());
    const [, , beginWithNothing] = await data;
    if (!isCurrent()) return;
    beginWithNothing?.();
  } else {
    if (me) await dispatch(callMeJson()).unwrap();
    if (!isCurrent()) return;
    if (userProfile) {
      const {leadID} = getState().user;
      await send(() => dispatch(callUserDetails())).unwrap();
      if (!isCurrent()) return;
      dispatch(fetchFeatureFlags(leadID));
    }
    if (udsAggregate) loadLater(dispatch, totals, inBackground);
  }

  if (!udsVersion) cb?.();

  if (all || udsFinance)
    loadLater(dispatch, {query: getDetailedFinancesQuery(leadId), queryType: DETAILED}, inBackground);

  if (all || userProfile || options.allProductAccouts) {
    const accountIds = getAllMemberProductId(getAllMembersSelector(getState()));
    dispatch(userActions.invalidateProductAccountDetailsResponse());
    quietly(() => {
      for (const id of accountIds) dispatch(callInvestmentAccountDetails(id));
    });
  }

  if (udsVersion) {
    const before = getState().uds.version;
    const isChanged = async (attempt: number) => {
      await inBackground(() =>
        dispatch(callInvestmentSummary({query: getVersionQuery(leadId), queryType: VERSION})),
      );
      const isLast = attempt + 1 === LAST_TRY || (maxCounts === 2 && attempt === 1);
      return getState().uds.version !== before || isLast || undefined;
    };
    const every = (attempt: number) => gapAfter(attempt, maxCounts);
    setTimeout(async () => {
      const {end} = await poll(isChanged, {every, times: maxCounts, isCurrent});
      if (end === 'settled') cb?.();
    }, VERSION_DELAY);
  }
};

/** The to-dos on the home screens; callers give the lead's id. Tells whether they came. */
export const fetchUserActionItems = async (dispatch: Dispatch, contextId: string) => {
  // This is also called for a login that another person's has overtaken.
  const {leadID} = getState().user;
  if (leadID && !isSameId(leadID, contextId)) return false;
  const filter = {and: [{type: 'attribute', name: 'version', operator: 'lte', values: [2]}]};
  const data = {
    context: 'user',
    context_id: contextId,
    placement_identifier: PLACEMENT_IDENTIFIER,
    kind: 'action_item',
    filter,
  };
  return Array.isArray((await dispatch(callUserActionItems({data}))).payload);
};
