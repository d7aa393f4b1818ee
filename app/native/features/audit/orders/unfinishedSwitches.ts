import dayjs from 'dayjs';
import {SWITCH, WITHDRAWAL} from '#/domain/accountConstants';
import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import {
  EXTERNAL_FUND,
  EXTERNAL_PORTFOLIO_WITHDRAWAL,
  PORTFOLIO_SCAN,
} from '#/features/transactions/constants';
import {secureStorage} from '#/platform/secureStorage';
import type {HttpOptions} from '#/services/client';
import {ErrorTypes, handleError} from '#/services/errorReporting';
import {guardPerson} from '#/state/guard';
import {getState} from '#/state/store';
import {getTransactions} from '../api';
import type {AcceptedSwitch} from '../records';

/** Without its id while no answer has come. */
type SentSwitch = Omit<AcceptedSwitch, 'instructionId'> & {instructionId?: string};
/** A logout leaves it for its owner, unreadable to anybody else: it names folios and amounts. */
type Remembered = SentSwitch & {leadId: string};

const KEY = 'unfinished_switches';

/** The sale of the liquid funds is due no sooner than this after the switch. Later on, they are the investor's to keep. */
const DAYS_PARKED = 16;

const saleDayOf = ({switchDate}: SentSwitch) => dayjs(switchDate).add(DAYS_PARKED, 'day');

function parse(text: string | null): Remembered[] {
  try {
    return JSON.parse(text ?? '[]');
  } catch {
    return [];
  }
}

let turn: Promise<unknown> = Promise.resolve();

/** Answers everybody's switches after a change, one change after the other. What has expired is deleted on the way. */
function changeSwitches(change = (all: Remembered[]) => all): Promise<Remembered[]> {
  const changed = turn.then(async () => {
    const text = await secureStorage.get(KEY);
    const switches = change(parse(text).filter(sent => saleDayOf(sent).isAfter(dayjs())));
    const next = switches.length ? JSON.stringify(switches) : null;
    if (next !== text) await (next ? secureStorage.set(KEY, next) : secureStorage.remove(KEY));
    return switches;
  });
  turn = changed.catch(() => {});
  return changed;
}

/** A device that can't write doesn't stop the order, but is reported: after a restart the switch would be forgotten. */
async function replaceSwitch(memberId: string, sent?: SentSwitch) {
  const {leadID: leadId} = getState().user;
  await changeSwitches(all => [
    ...all.filter(one => one.memberId !== memberId),
    ...(sent ? [{...sent, leadId}] : []),
  ]).catch((error: Error) => handleError({error, errorType: ErrorTypes.jsError}));
}

export const rememberSwitch = (sent: SentSwitch) => replaceSwitch(sent.memberId, sent);
export const forgetSwitch = (memberId: string) => replaceSwitch(memberId);

export const loadTransactions = async (options?: HttpOptions) =>
  (await getTransactions({}, options)).data.data.transactions ?? [];

type Holding = {fund: number | undefined; folio: string};

const namesAll = ({instruction}: TransactionRecord, holdings: Holding[]) =>
  holdings.every(({fund, folio}) =>
    instruction?.user_orders?.some(order => order.fund_scheme_id === fund && order.folio_number === folio),
  );

const SALE_INTENTS: unknown[] = [EXTERNAL_PORTFOLIO_WITHDRAWAL, PORTFOLIO_SCAN];

/** Whether the order after the switch went through after all, and only its answer was lost. */
export function isDrafted(sent: SentSwitch, transactions: TransactionRecord[]) {
  const {exitFunds, switchInFunds} = sent.plan;
  const parked = exitFunds.map(({amcCode, folioNumber: folio}) => ({
    fund: switchInFunds[amcCode]?.fundId,
    folio,
  }));
  return transactions.some(
    sale =>
      sale.investor_id === sent.memberId &&
      sale.transaction_type === WITHDRAWAL &&
      SALE_INTENTS.includes(sale.instruction?.intent) &&
      !dayjs(sale.on).isBefore(saleDayOf(sent)) &&
      namesAll(sale, parked),
  );
}

const findSwitch = ({memberId, plan}: SentSwitch, transactions: TransactionRecord[]) =>
  transactions.find(
    one =>
      one.investor_id === memberId &&
      one.transaction_type === SWITCH &&
      one.instruction?.intent === EXTERNAL_FUND &&
      namesAll(
        one,
        plan.exitFunds.map(({fundId: fund, folioNumber: folio}) => ({fund, folio})),
      ),
  );

/**
 * The switches from this device that still lack their withdrawal. The report doesn't know of them: it would offer the
 * same funds again, or leave the money in the liquid funds.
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
    const listed = findSwitch(sent, transactions);
    const instructionId = sent.instructionId ?? listed?.instruction?.uuid;
    // One that has been carried out leaves the list too, but not before its day.
    const isCancelled = sent.instructionId && !listed && dayjs().isBefore(sent.switchDate, 'day');
    if (isCancelled || isDrafted(sent, transactions)) await forgetSwitch(sent.memberId);
    else if (instructionId) unfinished.push({...sent, instructionId});
  }
  return unfinished;
}
