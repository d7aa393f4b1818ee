import {saveFile} from '#/platform/saveFile';
import {createRequestThunk} from '#/services/requestThunk';
import {getDownloadFundHoldingsApi, getDownloadTransactionHistory, type StatementRequest} from './api';

type Download = {data: StatementRequest; investor_name: string};

/** Replaces what could lead to another folder. */
const fileName = (name: string, ending: string) => `${name.replace(/[/\\:]|\.{2,}/g, '_')}.${ending}`;

export const getTransactionHistoryDownloadData = createRequestThunk(
  'statements/transactionHistoryDownloadData',
  async ({data, investor_name}: Download) => {
    const answer = await getDownloadTransactionHistory(data);
    const period = data.start_date ? `from_${data.start_date}_to_${data.end_date}` : 'since_inception';
    await saveFile(answer.data, fileName(`${investor_name}_transactions_${period}`, 'xls'));
  },
);

export const getFundHoldingsDownloadData = createRequestThunk(
  'statements/fundHoldingsDownloadData',
  async ({data, investor_name, date}: Download & {date: string}) => {
    const answer = await getDownloadFundHoldingsApi(data);
    await saveFile(answer.data, fileName(`${investor_name}_holdings_as_of_${date}`, 'zip'));
  },
);
