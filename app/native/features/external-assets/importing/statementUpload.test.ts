import {changePerson} from '#/state/person';
import {dispatch, getState} from '#/state/store';
import {freshStore} from '#/testing/freshStore';
import {reloadHoldings} from './afterImport';
import * as api from './api';
import {getPresignedUrl} from './statementUpload';

jest.mock('./api');
jest.mock('./afterImport');
jest.useFakeTimers();

const file = {fileName: 'cas.pdf', file: 'blob:1', type: 'application/pdf'};
const answer = (data: object) => ({data, status: 200}) as never;
const statement = (status: string) =>
  answer({
    account_statement_request: {id: 's1', status, failure_reason: status === 'failed' ? 'Locked' : null},
  });

/** The first status is that of the request, the others are those of the polls. */
async function upload([first = '', ...polls]: string[], {stored = 200, retryCount = 0} = {}) {
  jest.resetAllMocks();
  freshStore({externalInvestment: {uploadedFile: file}});
  jest
    .mocked(api.getPresignedUrl)
    .mockResolvedValue(answer({presign_url: {file_name: 'kept.pdf', upload_url: 'https://files/1'}}));
  jest.mocked(api.uploadCASFile).mockResolvedValue({respInfo: {status: stored}} as never);
  jest.mocked(api.accountStatementRequest).mockResolvedValue(statement(first));
  for (const status of polls) jest.mocked(api.getCASStatementStatus).mockResolvedValueOnce(statement(status));
  const [onProcessed, setRetryCount] = [jest.fn(), jest.fn()];
  await getPresignedUrl({
    file,
    customerId: 'lead',
    password: 'key',
    type: 'nsdl',
    retryCount,
    setRetryCount,
    onProcessed,
  });
  return {onProcessed, setRetryCount};
}

const PENDING = Array(5).fill('pending');

test.each([
  ['read at once', ['processed'], {}, {polls: 0, isIn: true, hasFile: false, error: ''}],
  [
    'read at the second poll',
    ['pending', 'pending', 'processed'],
    {},
    {polls: 2, isIn: true, hasFile: false, error: ''},
  ],
  ['refused', ['pending', 'failed'], {}, {polls: 1, isIn: false, hasFile: true, error: 'Locked'}],
  ['dropped', ['pending', 'failed_processing'], {}, {polls: 1, isIn: false, hasFile: true, error: ''}],
  ['never through', PENDING, {}, {polls: 3, isIn: false, hasFile: false, error: ''}],
  ['sent again after that', PENDING, {retryCount: 2}, {polls: 1, isIn: false, hasFile: false, error: ''}],
  [
    'not stored',
    ['processed'],
    {stored: 403},
    {polls: 0, isIn: false, hasFile: true, error: expect.stringMatching(/^Failed to upload/)},
  ],
])('a statement that is %s leaves the screen free', async (_, statuses, options, expected) => {
  const {onProcessed} = await upload(statuses, options);
  await jest.runAllTimersAsync();
  const state = getState().externalInvestment;
  expect({
    polls: jest.mocked(api.getCASStatementStatus).mock.calls.length,
    isIn: state.isStocksAdded,
    hasFile: !!state.uploadedFile.fileName,
    error: state.uploadedFileError,
  }).toEqual(expected);
  expect([state.isLoading, state.isMFAdded]).toEqual([false, false]);
  for (const step of [onProcessed, reloadHoldings]) expect(step).toHaveBeenCalledTimes(Number(expected.isIn));
});

test('the screen stays covered between polls, which end with their person', async () => {
  const {onProcessed} = await upload(['pending', 'pending', 'processed']);
  expect(getState().externalInvestment.isLoading).toBe(true);
  dispatch(changePerson());
  await jest.runAllTimersAsync();
  expect(api.getCASStatementStatus).toHaveBeenCalledTimes(1);
  expect(onProcessed).not.toHaveBeenCalled();
});
