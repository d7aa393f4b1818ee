import {
  UPLOAD_FILENAME_MAX_SUBSTRING_LENGTH,
  UPLOAD_FILENAME_MIN_SUPPORTED_LENGTH,
  UPLOAD_FILENAME_SPLICE_VALUE,
} from '#/domain/numbers';
import {getPresignedUrlFromMW, uploadFileToPresignedURL} from '#/services/uploads';
import {dispatch} from '#/state/store';
import {KIND} from './constants';
import type {useWrite} from './hooks/useWrite';
import {getMemberId} from './readers';
import type {PickedFile} from './records';
import {signUpActions} from './slice';

export const UPLOAD_FAILED = 'Failed to upload document. Please try again.';

type Proof = {
  file: PickedFile;
  extension: string;
  documentType: string;
  /** What the write is for. */
  context: string;
  /** More about the member that the screen asks for. */
  member?: object;
  write: ReturnType<typeof useWrite>;
};

/** Stores the document, then files it under the member. Rejects when it can't be stored; tells whether it was filed. */
export async function handInProof({file, extension, documentType, context, member, write}: Proof) {
  const id = getMemberId();
  if (typeof file.file !== 'string') throw new Error('There is no file');
  dispatch(signUpActions.setLoading(true));
  try {
    const answer = await getPresignedUrlFromMW({document_type: documentType, extension}, id);
    const {url, file_name} = answer.data.data;
    await uploadFileToPresignedURL({presignedUrl: url, fileData: {file: file.file, type: file.type ?? ''}});
    return await write({
      api_version: '1.0',
      context,
      data: [
        {kind: KIND.MEMBER, id, ...member},
        {kind: KIND.DOCUMENT, items: [{document_side: 'front', document_type: documentType, file_name}]},
      ],
    });
  } finally {
    dispatch(signUpActions.setLoading(false));
  }
}

/** A long name keeps its beginning and its end. */
export const shortenFileName = (name: string) =>
  name.length > UPLOAD_FILENAME_MIN_SUPPORTED_LENGTH
    ? `${name.slice(0, UPLOAD_FILENAME_MAX_SUBSTRING_LENGTH)}...${name.slice(UPLOAD_FILENAME_SPLICE_VALUE)}`
    : name;
