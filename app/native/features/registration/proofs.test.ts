import {getState} from '#/state/store';
import {answerRegistration} from '#/testing/answerRegistration';
import {localService} from '#/testing/localService';
import {handInProof, shortenFileName} from './proofs';

const {logIn, setAnswer} = localService();

const mockStore = jest.fn();
const mockWrite = jest.fn();
jest.mock('#/services/uploads', () => ({
  ...jest.requireActual('#/services/uploads'),
  uploadFileToPresignedURL: async (upload: object) => mockStore(upload),
}));

/** The service's next answer about the place for the file. */
const givePlace = (body: object) =>
  setAnswer({path: '/main/user-accounts/v1/members/m1/document_upload_url', body});

const proof = {
  file: {fileName: 'cheque.png', type: 'image/png', file: 'blob:1'},
  extension: 'png',
  documentType: 'bank_cheque',
  context: 'Upload bank document',
  write: async (request: object) => mockWrite(request),
};
const isLoading = () => getState().signUp.isLoading;

beforeEach(() => {
  for (const mock of [mockStore, mockWrite]) mock.mockReset();
  mockWrite.mockReturnValue(true);
  logIn('lead-1');
  answerRegistration([{kind: 'member', id: 'm1'}]);
});

test.each([
  {data: {url: 'https://files/1', file_name: 'stored.png'}},
  {presign_url: {upload_url: 'https://files/1', file_name: 'stored.png'}},
])('a document is stored, and filed under the name that the service gave it: %j', async place => {
  await givePlace(place);
  expect(await handInProof(proof)).toBe(true);
  expect(mockStore).toHaveBeenCalledWith({
    presignedUrl: 'https://files/1',
    fileData: {file: 'blob:1', type: 'image/png'},
  });
  expect(mockWrite.mock.calls[0][0].data).toEqual([
    {kind: 'member', id: 'm1'},
    {
      kind: 'document',
      items: [{document_side: 'front', document_type: 'bank_cheque', file_name: 'stored.png'}],
    },
  ]);
  expect(isLoading()).toBe(false);
});

test('a document that could not be stored is not filed', async () => {
  await givePlace({data: {url: 'https://files/1'}});
  await expect(handInProof(proof)).rejects.toThrow();
  await givePlace({data: {url: 'https://files/1', file_name: 'a'}});
  mockStore.mockRejectedValue(new Error('refused'));
  await expect(handInProof(proof)).rejects.toThrow('refused');
  expect(mockWrite).not.toHaveBeenCalled();
  expect(isLoading()).toBe(false);
});

test('a long file name keeps its beginning and its end', () => {
  expect(shortenFileName('abcdefghijklmnopqrstuv.pdf')).toBe('abcdefghijklmnopqrstuv.pdf');
  expect(shortenFileName('abcdefghijklmnopqrstuvw.pdf')).toBe('abcdefghijklmnopq...stuvw.pdf');
});
