import {changePerson} from '#/state/person';
import {dispatch, getState} from '#/state/store';
import {freshStore} from '#/testing/freshStore';
import {reloadHoldings, showMember} from './afterImport';
import * as api from './api';
import {importStatement} from './statementUpload';

jest.mock('./api');
jest.mock('./afterImport');
jest.useFakeTimers();

const file = {fileName: 'cas.pdf', file: 'blob:1', type: 'application/pdf'};
const answer = (data: object) => ({data, status: 200}) as never;
const statement = (status: string) =>
  answer({
    account_statement_request: {id: 's1', status, failure_reason: status === 'failed' ? 'Locked' : null},
  });

const answered = async (status: string) => {
  if (status === 'lost') throw new Error('Network Error');
  return statement(status);
};

/** Uploads a statement. The first status answers the request, the others answer the polls. */
async function upload(
  [first = '', ...polls]: string[],
  {stored = 200, retryCount = 0, isCurrent = true, isOpen = true} = {},
) {
  jest.resetAllMocks();
  freshStore({externalInvestment: {uploadedFile: file}});
  jest
    .mocked(api.getPresignedUrl)
    .mockResolvedValue(answer({presign_url: {file_name: 'kept.pdf', upload_url: 'https://files/1'}}));
  jest.mocked(api.uploadCASFile).mockResolvedValue({respInfo: {status: stored}} as never);
  jest.mocked(api.accountStatementRequest).mockImplementation(() => answered(first));
  for (const status of polls)
    jest.mocked(api.getCASStatementStatus).mockImplementationOnce(() => answered(status));
  const setRetryCount = jest.fn();
  const ended = jest.fn();
  importStatement({
    file,
    memberId: 'm1',
    password: 'key',
    type: 'nsdl',
    retryCount,
    setRetryCount,
    isCurrent: () => isCurrent,
    isOpen: () => isOpen,
  }).then(ended);
  return {ended, setRetryCount};
}

const PENDING = Array(5).fill('pending');

test.each([
  ['read at once', ['processed'], {stored: 204}, {polls: 0, isIn: true, hasFile: false, error: ''}],
  [
    'read at the second poll',
    ['pending', 'pending', 'processed'],
    {},
    {polls: 2, isIn: true, hasFile: false, error: ''},
  ],
  [
    'read though a poll got no answer',
    ['pending', 'lost', 'processed'],
    {},
    {polls: 2, isIn: true, hasFile: false, error: ''},
  ],
  [
    'perhaps being read',
    ['lost'],
    {},
    {polls: 0, isIn: false, hasFile: true, error: expect.stringMatching(/^We couldn’t confirm/)},
  ],
  ['refused', ['pending', 'failed'], {}, {polls: 1, isIn: false, hasFile: true, error: 'Locked'}],
  [
    'dropped',
    ['pending', 'failed_processing'],
    {},
    {polls: 1, isIn: false, hasFile: true, error: expect.stringMatching(/^Failed to upload/)},
  ],
  ['never through', PENDING, {}, {polls: 3, isIn: false, hasFile: false, error: ''}],
  ['sent again after that', PENDING, {retryCount: 2}, {polls: 1, isIn: false, hasFile: false, error: ''}],
  [
    'not stored',
    ['processed'],
    {stored: 403},
    {polls: 0, isIn: false, hasFile: true, error: expect.stringMatching(/^Failed to upload/)},
  ],
])('a statement that is %s ends the upload', async (_, statuses, options, expected) => {
  const {ended} = await upload(statuses, options);
  await jest.runAllTimersAsync();
  const state = getState().externalInvestment;
  expect({
    polls: jest.mocked(api.getCASStatementStatus).mock.calls.length,
    isIn: !!state.isStocksAdded.m1,
    hasFile: !!state.uploadedFile.fileName,
    error: state.uploadedFileError,
  }).toEqual(expected);
  expect(state.isMFAdded).toEqual({});
  expect(ended).toHaveBeenCalledTimes(1);
  for (const step of [showMember, reloadHoldings]) expect(step).toHaveBeenCalledTimes(Number(expected.isIn));
});

test.each([
  ['another screen covers', {isCurrent: false, isOpen: true}, {hasFile: false, error: 'Locked'}],
  ['has given way to another', {isCurrent: false, isOpen: false}, {hasFile: true, error: ''}],
])('a form that %s', async (_, guards, expected) => {
  const left = () => {
    const {uploadedFile, uploadedFileError} = getState().externalInvestment;
    return {hasFile: !!uploadedFile.fileName, error: uploadedFileError};
  };
  await upload(['pending', 'failed'], guards);
  await jest.runAllTimersAsync();
  expect(left()).toEqual({hasFile: true, error: expected.error});
  await upload(['processed'], guards);
  await jest.runAllTimersAsync();
  expect(left()).toEqual({hasFile: expected.hasFile, error: ''});
  expect(getState().externalInvestment.isStocksAdded).toEqual({m1: true});
  expect(showMember).not.toHaveBeenCalled();
});

test('the screen stays covered between polls, which stop when somebody else logs in', async () => {
  const {ended} = await upload(['pending', 'pending', 'processed']);
  await jest.advanceTimersByTimeAsync(1000);
  expect(ended).not.toHaveBeenCalled();
  dispatch(changePerson());
  await jest.runAllTimersAsync();
  expect(api.getCASStatementStatus).toHaveBeenCalledTimes(1);
  expect(showMember).not.toHaveBeenCalled();
});
