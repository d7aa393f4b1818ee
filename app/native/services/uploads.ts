import {MAX_UPLOAD_FILE_SIZE, MIN_ANDROID_UPLOAD_API_LEVEL} from '#/domain/numbers';
import {alert, flash} from '#/platform/alert';
import {type PickedDocument, pickDocument} from '#/platform/documentPicker';
import {apiLevel, deviceOS} from '#/platform/os';
import {askForStorage, openAppSettings} from '#/platform/permissions';
import {playConfirmation} from '#/platform/sound';
import {at, call} from './call';
import {ApiEndpoints} from './endpoints';
import {Http} from './http';

export const PERMISSION_TITLE = 'Permission Required';
export const PERMISSION_MSG_NOTIFICATIONS =
  'Push notification permission needed. Go to settings, tap permissions and tap allow';

const PDF = 'application/pdf';
const ZIP = 'application/zip';
const imageTypes = ['image/jpeg', 'image/jpg', 'image/png', 'png', 'jpg', 'jpeg'];

type ImageData = {image_data: string; filename: string};

export type PickedFile = {
  fileName: string;
  type: string;
  /** The path on the device from which it is uploaded. */
  file: string;
  /** Set for everything but images. */
  croppedImageData?: ImageData;
  originalImageData?: ImageData;
};

type PickedPdf = PickedDocument & {fileName: string; fileSize: number};

type PickOptions<File> = {
  upload: (file: File, options?: {cb: true}) => void;
  acceptedTypes?: string[];
  /** Hears whether the file was accepted. */
  onImageSelect?: (isAccepted: boolean) => void;
};

const tell = (message: string, title = 'Image Upload') => {
  if (deviceOS() === 'android') flash(message);
  else alert(title, message, [{text: 'Dismiss'}]);
};

const typeOf = ({type, uri}: PickedDocument) =>
  (type && type !== 'image' ? type : uri.split('.').pop() || 'jpg').toLowerCase();

const iosPath = (uri: string) => decodeURIComponent(uri).replace('file:///', '/');

/** Checks the size, then the type. Shows an alert if one of them is wrong. */
function isAcceptable(document: PickedDocument, acceptedTypes: string[], otherwise: string, title?: string) {
  if (document.size > MAX_UPLOAD_FILE_SIZE) {
    tell('File size should be less than 5MB.', title);
    return false;
  }
  if (acceptedTypes.includes(typeOf(document))) return true;
  const names: Record<string, string> = {
    'application/xml': 'XML',
    [ZIP]: otherwise === 'PDF' ? 'PDF' : 'ZIP',
  };
  const name = names[acceptedTypes[0] ?? ''] ?? otherwise;
  tell(`Non supported document type. Only ${name} supported.`, title);
  return false;
}

async function pick(types?: string[], withContent = false, title?: string) {
  try {
    const document = await pickDocument(types, {withContent});
    if (!document) tell('You have cancelled file selection.', title);
    return document;
  } catch {
    tell('Not able to select the document.', title);
    return null;
  }
}

export async function chooseFilePicker({
  upload,
  acceptedTypes = imageTypes,
  onImageSelect,
}: PickOptions<PickedFile>) {
  const document = await pick(undefined, true);
  if (!document) return;
  const isAccepted = isAcceptable(document, acceptedTypes, 'JPG, PNG and PDF');
  if (isAccepted) {
    const {uri, fileCopyUri, name, type, content} = document;
    const file = deviceOS() === 'android' ? fileCopyUri || uri : iosPath(uri);
    const picked = {fileName: name, type, file};
    if (imageTypes.includes(typeOf(document))) upload(picked, {cb: true});
    else {
      const filename = name || (file.split('/').pop() ?? '');
      const data = {image_data: `data:${type};base64,${content}`, filename};
      upload({...picked, croppedImageData: data, originalImageData: data});
    }
  }
  onImageSelect?.(isAccepted);
}

/** Some of Android's pickers wrap the file's path into an address. */
const androidPath = (uri: string) => {
  const raw = apiLevel() >= MIN_ANDROID_UPLOAD_API_LEVEL ? uri.split('raw%3A')[1] : undefined;
  return raw?.replaceAll('%2F', '/') ?? uri;
};

async function choosePdfFilePicker({
  upload,
  acceptedTypes = imageTypes,
  onImageSelect,
}: PickOptions<PickedPdf>) {
  const title = 'File Upload';
  const document = await pick([PDF], false, title);
  if (!document) return;
  const isAccepted = isAcceptable(document, acceptedTypes, 'PDF', title);
  if (isAccepted) {
    const uri = deviceOS() === 'android' ? androidPath(document.uri) : iosPath(document.uri);
    upload({...document, uri, fileName: document.name, fileSize: document.size});
  }
  onImageSelect?.(isAccepted);
}

async function mayReadFiles() {
  const answer = await askForStorage();
  if (answer === 'blocked')
    alert(PERMISSION_TITLE, 'Please allow file access in settings.', [
      {text: 'Settings', onPress: openAppSettings},
      {text: 'Dismiss'},
    ]);
  return answer === 'granted';
}

/** Lets the investor choose a document: a PDF or a picture, unless `only` says otherwise. */
export async function showFilePopup(onFile: (file: PickedFile) => void, only?: 'zip') {
  const acceptedTypes = only === 'zip' ? [ZIP, 'binary/octet-stream'] : [PDF, 'image/png', 'image/jpeg'];
  if (await mayReadFiles()) await chooseFilePicker({acceptedTypes, upload: onFile});
}

export async function showPdfPopup(onFile: (file: PickedPdf) => void) {
  if (await mayReadFiles()) await choosePdfFilePicker({acceptedTypes: [PDF], upload: onFile});
}

/** Two services name the same place for a file. */
type UploadAnswer = {
  data?: {url?: string; file_name?: string};
  presign_url?: {upload_url?: string; file_name?: string};
};

const placeIn = ({data, presign_url}: UploadAnswer) => ({
  url: data?.url ?? presign_url?.upload_url ?? '',
  file_name: data?.file_name ?? presign_url?.file_name ?? '',
});

/** An address that takes one document of a member, and the name under which the service will know it. */
export async function getPresignedUrlFromMW(
  query: {document_type: string; extension: string},
  memberId: string,
) {
  const answer = await call.get<UploadAnswer>(at(ApiEndpoints.presignedUrlMW, memberId), {
    query,
    holds(body) {
      const {url, file_name} = placeIn(body);
      return url && file_name;
    },
    canned: () => import('#/mocks/outsideAssets').then(answers => answers.presignedUrlResponse),
  });
  return {...answer, data: {data: placeIn(answer.data)}};
}

/** Rejects unless the storage accepted the file, so that no caller registers a file that isn't there. */
export async function uploadFileToPresignedURL({
  presignedUrl,
  fileData,
}: {
  presignedUrl: string;
  fileData: Pick<PickedFile, 'file' | 'type'>;
}) {
  const answer = await new Http(presignedUrl, '').noAuth().putFileToS3(presignedUrl, fileData);
  const {status} = answer.respInfo;
  if (status < 200 || status > 299) throw new Error(`The storage refused the file (${status})`);
  return answer;
}

export const playConfirmSound = playConfirmation;
