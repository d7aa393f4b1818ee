import {device} from '#/platform/recorder';
import {chooseFilePicker, showFilePopup, uploadFileToPresignedURL} from './uploads';

const told: string[] = [];
jest.mock('#/platform/alert', () => ({flash: (text: string) => told.push(text), alert: jest.fn()}));

const file = (name: string, type: string, size = 3) =>
  ({name, type, size, uri: `blob:${name}`, fileCopyUri: `blob:${name}`, content: 'QUJD'}) as const;
const mockPicks: (ReturnType<typeof file> | null)[] = [];
jest.mock('#/platform/documentPicker', () => ({pickDocument: async () => mockPicks.shift()}));

let mockStatus = 200;
jest.mock('#/platform/fileTransfer', () => ({putFile: async () => ({respInfo: {status: mockStatus}})}));

beforeEach(() => {
  told.length = 0;
  device.permissions.storage = 'granted';
});

test.each([
  [file('a.pdf', 'application/pdf', 5242880), undefined, 'a.pdf', []],
  [file('a.pdf', 'application/pdf', 5242881), undefined, null, ['File size should be less than 5MB.']],
  [
    file('a.txt', 'text/plain'),
    undefined,
    null,
    ['Non supported document type. Only JPG, PNG and PDF supported.'],
  ],
  [file('a.pdf', 'application/pdf'), 'zip', null, ['Non supported document type. Only ZIP supported.']],
  [null, undefined, null, ['You have cancelled file selection.']],
] as const)('a picked file is checked and the investor told: %o', async (picked, only, name, texts) => {
  mockPicks.push(picked);
  const onFile = jest.fn();
  await showFilePopup(onFile, only);
  expect(onFile.mock.calls[0]?.[0].fileName ?? null).toBe(name);
  expect(told).toEqual(texts);
});

test('a document comes with its content, a picture only with its path', async () => {
  const upload = jest.fn();
  mockPicks.push(file('a.pdf', 'application/pdf'), file('b.png', 'image/png'));
  const acceptedTypes = ['application/pdf', 'image/png'];
  await chooseFilePicker({upload, acceptedTypes});
  await chooseFilePicker({upload, acceptedTypes});
  const data = {image_data: 'data:application/pdf;base64,QUJD', filename: 'a.pdf'};
  expect(upload.mock.calls).toEqual([
    [
      {
        fileName: 'a.pdf',
        type: 'application/pdf',
        file: 'blob:a.pdf',
        croppedImageData: data,
        originalImageData: data,
      },
    ],
    [{fileName: 'b.png', type: 'image/png', file: 'blob:b.png'}, {cb: true}],
  ]);
});

test('a file counts as stored only when the storage took it', async () => {
  const send = () =>
    uploadFileToPresignedURL({presignedUrl: 'https://files.example/a', fileData: {file: 'blob:a', type: ''}});
  await expect(send()).resolves.toEqual({respInfo: {status: 200}});
  mockStatus = 403;
  await expect(send()).rejects.toThrow('403');
});
