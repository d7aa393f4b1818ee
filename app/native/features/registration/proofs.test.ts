import {store} from '#/shell/store';
import {answerRegistration} from '#/testing/answerRegistration';
import {handInProof, shortenFileName} from './proofs';

const mockPlace = jest.fn();
const mockStore = jest.fn();
const mockWrite = jest.fn();
jest.mock('#/services/uploads', () => ({
  getPresignedUrlFromMW: async () => ({data: mockPlace()}),
  uploadFileToPresignedURL: async (upload: object) => mockStore(upload),
}));

const proof = {
  file: {fileName: 'cheque.png', type: 'image/png', file: 'blob:1'},
  extension: 'png',
  documentType: 'bank_cheque',
  context: 'Upload bank document',
  write: async (request: object) => mockWrite(request),
};
const isLoading = () => store.getState().signUp.isLoading;

beforeEach(() => {
  for (const mock of [mockPlace, mockStore, mockWrite]) mock.mockReset();
  mockWrite.mockReturnValue(true);
  const member = {kind: 'member', id: 'm1'};
  answerRegistration([member]);
});

test.each([
  {data: {url: 'https://files/1', file_name: 'stored.png'}},
  {presign_url: {upload_url: 'https://files/1', file_name: 'stored.png'}},
])('a document is stored, and filed under the name that the service gave it: %j', async place => {
  mockPlace.mockReturnValue(place);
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
  mockPlace.mockReturnValueOnce({}).mockReturnValueOnce({data: {url: 'https://files/1', file_name: 'a'}});
  await expect(handInProof(proof)).rejects.toThrow();
  mockStore.mockRejectedValue(new Error('refused'));
  await expect(handInProof(proof)).rejects.toThrow('refused');
  expect(mockWrite).not.toHaveBeenCalled();
  expect(isLoading()).toBe(false);
});

test('a long file name keeps its beginning and its end', () => {
  expect(shortenFileName('abcdefghijklmnopqrstuv.pdf')).toBe('abcdefghijklmnopqrstuv.pdf');
  expect(shortenFileName('abcdefghijklmnopqrstuvw.pdf')).toBe('abcdefghijklmnopq...stuvw.pdf');
});
