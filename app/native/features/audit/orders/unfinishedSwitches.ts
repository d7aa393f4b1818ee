import dayjs from 'dayjs';
import {SWITCH, WITHDRAWAL} from '#/domain/accountConstants';
import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import {EXTERNAL_FUND, PORTFOLIO_SCAN} from '#/features/transactions/constants';
import type {HttpOptions} from '#/services/client';
import {KovaStore, KovaStoreGetAsync} from '#/services/kovaStore';
import {guardPerson} from '#/state/guard';
import {getState} from '#/state/store';
import {getTransactions} from '../api';
import {sumOf} from '../figures';
import type {AcceptedSwitch} from '../records';

/** Without its id while no answer has come. */
type SentSwitch = Omit<AcceptedSwitch, 'instructionId'> & {instructionId?: string};
type Remembered = SentSwitch & {leadId: string};

/** The sale of the liquid funds is due no sooner than this after the switch. Later on, they are the investor's to keep. */
const DAYS_PARKED = 16;

const saleDayOf = ({switchDate}: SentSwitch) => dayjs(switchDate).add(DAYS_PARKED, 'day');

async function readSwitches() {
  const stored = ((await KovaStoreGetAsync()).unfinishedSwitches ?? []) as Remembered[];
  return stored.filter(sent => saleDayOf(sent).isAfter(dayjs()));
}

/** A device that can't write doesn't stop the order. */
async function replaceSwitch(memberId: string, sent?: SentSwitch) {
  const leadId = getState().user.leadID;
  const others = (await readSwitches()).filter(one => one.memberId !== memberId);
  await KovaStore.update({unfinishedSwitches: sent ? [...others, {...sent, leadId}] : others}).catch(
    () => {},
  );
}

export const rememberSwitch = (sent: SentSwitch) => replaceSwitch(sent.memberId, sent);
export const forgetSwitch = (memberId: string) => replaceSwitch(memberId);

export const loadTransactions = async (options?: HttpOptions) =>
  (await getTransactions({}, options)).data.data.transactions ?? [];

/** Whether the order after the switch went through after all, and only its answer was lost. */
export const isDrafted = (sent: SentSwitch, transactions: TransactionRecord[]) =>
  transactions.some(
    ({investor_id, transaction_type, instruction, on, total_amount}) =>
      investor_id === sent.memberId &&
      transaction_type === WITHDRAWAL &&
      instruction?.intent === PORTFOLIO_SCAN &&
      !dayjs(on).isBefore(saleDayOf(sent)) &&
      Math.abs(Number(total_amount) - sumOf(sent.plan.exitFunds, fund => fund.exitAmount)) < 1,
  );

const findSwitch = ({memberId, plan}: SentSwitch, transactions: TransactionRecord[]) =>
  transactions.find(
    ({investor_id, transaction_type, instruction}) =>
      investor_id === memberId &&
      transaction_type === SWITCH &&
      instruction?.intent === EXTERNAL_FUND &&
      plan.exitFunds.every(({fundId, folioNumber}) =>
        instruction.user_orders?.some(
          order => order.fund_scheme_id === fundId && order.folio_number === folioNumber,
        ),
      ),
  );

/**
 * The switches from this device that still lack their withdrawal. The report doesn't know of them: it would offer the
 * same funds again, or leave the money in the liquid funds.
 */
export async function findUnfinishedSwitches(options?: HttpOptions): Promise<AcceptedSwitch[]> {
  const isSamePerson = guardPerson();
  const own = (await readSwitches()).filter(({leadId}) => leadId === getState().user.leadID);
  if (!own.length) return [];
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
