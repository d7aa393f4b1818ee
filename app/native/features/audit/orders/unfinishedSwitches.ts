import {indianClock} from '#/domain/indianTime';
import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import {fetchTransactionDetails} from '#/features/transactions/api';
import {DAYS_PARKED, findSaleAfter, isAuditSwitch, namesAll} from '#/features/transactions/auditOrders';
import {STATUS_ERROR} from '#/features/transactions/constants';
import {FROM_BEGINNING, peekTransactionHistory} from '#/features/transactions/statements/api';
import {secureStorage} from '#/platform/secureStorage';
import type {HttpOptions} from '#/services/client';
import {ErrorTypes, handleError} from '#/services/errorReporting';
import {quietly} from '#/services/quietly';
import {guardPerson} from '#/state/guard';
import {getState} from '#/state/store';
import {getTransactions} from '../api';
import type {AcceptedSwitch} from '../records';

/** Has no id until the service has answered. */
type SentSwitch = Omit<AcceptedSwitch, 'instructionId'> & {instructionId?: string};
/** Names folios and amounts, so it is stored encrypted. It stays after a logout, for its owner's next login. */
type Remembered = SentSwitch & {leadId: string};

const KEY = 'unfinished_switches';

/** From this day on an unfinished switch is forgotten. */
const saleDayOf = ({switchDate}: SentSwitch) => indianClock(switchDate).add(DAYS_PARKED, 'day');

function parse(text: string | null): Remembered[] {
  try {
    return JSON.parse(text ?? '[]');
  } catch {
    return [];
  }
}

let turn: Promise<unknown> = Promise.resolve();

/** Changes the stored switches of all users, one change at a time, and returns them. Expired ones are deleted. */
function changeSwitches(change = (all: Remembered[]) => all): Promise<Remembered[]> {
  const changed = turn.then(async () => {
    const text = await secureStorage.get(KEY);
    const switches = change(parse(text).filter(sent => saleDayOf(sent).isAfter(indianClock())));
    const next = switches.length ? JSON.stringify(switches) : null;
    if (next !== text) await (next ? secureStorage.set(KEY, next) : secureStorage.remove(KEY));
    return switches;
  });
  turn = changed.catch(() => {});
  return changed;
}

/**
 * Returns the switch that was stored before. If the device can't store it, the order goes on, but the failure is reported: a
 * restart would forget the switch.
 */
export async function replaceSwitch(memberId: string, sent?: SentSwitch): Promise<SentSwitch | undefined> {
  const {leadID: leadId} = getState().user;
  let before: SentSwitch | undefined;
  await changeSwitches(all => {
    before = all.find(one => one.memberId === memberId);
    return [...all.filter(one => one !== before), ...(sent ? [{leadId, ...sent}] : [])];
  }).catch((error: Error) => handleError({error, errorType: ErrorTypes.jsError}));
  return before;
}

export const rememberSwitch = (sent: SentSwitch) => replaceSwitch(sent.memberId, sent);
export const forgetSwitch = (memberId: string) => replaceSwitch(memberId);

export const loadTransactions = async (options?: HttpOptions) =>
  (await getTransactions({}, options)).data.data.transactions ?? [];

/** Whether the sale and purchase after the switch were placed after all, and only the answer was lost. */
export function isDrafted(
  {memberId, plan, switchDate, instructionId}: SentSwitch,
  list: TransactionRecord[],
) {
  const {exitFunds, switchInFunds} = plan;
  const parking = {
    instructionId,
    investorId: memberId,
    on: switchDate,
    amount: exitFunds.reduce((sum, {exitAmount}) => sum + exitAmount, 0),
    holdings: exitFunds.map(({amcCode, folioNumber: folio}) => ({
      fund: switchInFunds[amcCode]?.fundId,
      folio,
    })),
  };
  return !!findSaleAfter(parking, list);
}

const findSwitch = ({memberId, plan}: SentSwitch, transactions: TransactionRecord[]) =>
  transactions.find(
    one =>
      one.investor_id === memberId &&
      isAuditSwitch(one) &&
      namesAll(
        one,
        plan.exitFunds.map(({fundId: fund, folioNumber: folio}) => ({fund, folio})),
      ),
  );

/** Once it has been carried out, a switch is only in the history, whose rows don't tell their instruction. */
async function findInHistory(sent: SentSwitch) {
  const {memberId, switchDate} = sent;
  const asked = {investor_id: memberId, offering: 'all', transaction_type: 'SWITCH'};
  const {data: history} = await peekTransactionHistory({...asked, last_months: FROM_BEGINNING});
  const day = indianClock(switchDate);
  // One that has failed left no money to go on with.
  const rows = (history.data ?? []).filter(
    ({on, status_code}) => status_code !== STATUS_ERROR && !indianClock(on ?? '').isBefore(day, 'day'),
  );
  const answers = await quietly(() =>
    Promise.all(rows.map(({id}) => fetchTransactionDetails({transactionId: id, investorId: memberId}))),
  );
  return findSwitch(
    sent,
    answers.map(({data}) => data),
  );
}

/**
 * The switches from this device whose sale and purchase haven't been placed yet. The report doesn't know of
 * them: it would recommend to sell the same funds again, or leave the money in the liquid funds.
 */
export async function findUnfinishedSwitches(options?: HttpOptions): Promise<AcceptedSwitch[]> {
  const isSamePerson = guardPerson();
  const {leadID} = getState().user;
  const own = (await changeSwitches().catch(() => [])).filter(({leadId}) => leadId === leadID);
  if (!own.length || !isSamePerson()) return [];
  const transactions = await loadTransactions(options);
  if (!isSamePerson()) return [];
  const unfinished: AcceptedSwitch[] = [];
  for (const sent of own) {
    const isDue = !indianClock().isBefore(indianClock(sent.switchDate), 'day');
    const found = findSwitch(sent, transactions) ?? (isDue ? await findInHistory(sent) : undefined);
    // If the stored switch was cancelled, the one that is found was ordered anew on another phone.
    const instructionId = found?.instruction?.uuid ?? sent.instructionId;
    if (isDrafted({...sent, instructionId}, transactions)) await forgetSwitch(sent.memberId);
    // One that isn't found was cancelled, or the service is late. So it isn't offered now, but stays stored.
    else if (found && instructionId) unfinished.push({...sent, instructionId, wasListed: true});
  }
  return unfinished;
}
