import {generalLabelResponseApi} from '#/features/portfolio/api';
import {storage} from '#/platform/storage';
import {catalogueCache} from './catalogueCache';
import {getFixedDepositFirms} from './deposits/api';

jest.mock('#/features/portfolio/api', () => ({generalLabelResponseApi: jest.fn()}));
jest.mock('./deposits/api');
const ask = jest.mocked(generalLabelResponseApi);

const KEY = 'generalLabelList';
const list = {data: {data: {items: [{kind: 'product_group', items: [{code: 'STOCKS', label: 'Stocks'}]}]}}};

test.each([null, '{"data":{}}', 'no JSON'])(
  'with %s on the device the labels are loaded once, and stored',
  async kept => {
    if (kept) await storage.set(KEY, kept);
    else await storage.remove(KEY);
    ask.mockClear().mockResolvedValue({data: list, status: 200});
    expect(await catalogueCache.getItem(KEY)).toEqual(list);
    expect(await catalogueCache.getItem(KEY)).toEqual(list);
    expect(ask).toHaveBeenCalledTimes(1);
  },
);

test('an answer without its list is not stored', async () => {
  await storage.remove(KEY);
  ask.mockResolvedValue({data: {message: 'Busy'}, status: 200});
  await catalogueCache.getItem(KEY);
  expect(await storage.get(KEY)).toBeNull();
});

test('many readers share a request, a failed one is sent again, and an empty list is stored', async () => {
  const askBanks = jest.mocked(getFixedDepositFirms);
  askBanks.mockRejectedValueOnce({status: 500}).mockResolvedValue({data: [], status: 200});
  await expect(catalogueCache.getItem('bankList')).rejects.toEqual({status: 500});
  expect(await Promise.all([1, 2, 3].map(() => catalogueCache.getItem('bankList')))).toEqual([[], [], []]);
  await catalogueCache.getItem('bankList');
  expect(askBanks).toHaveBeenCalledTimes(2);
});
