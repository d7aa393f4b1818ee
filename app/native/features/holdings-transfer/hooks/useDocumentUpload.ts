import {useState} from 'react';
import {ARN_TRANSFER_FORM} from '#/domain/accountConstants';
import {type PickedFile, showFilePopup} from '#/services/uploads';
import {useGuard} from '#/state/useGuard';
import {arnTransferEvents} from '../events';
import {INVALID_FILE, storeDocument} from '../requests';
import type {TransferDocument} from '../texts';

/** The state of the last chosen file. */
export type Upload = {
  fileName: string;
  stage: 'none' | 'running' | 'stored';
  message?: string;
  /** True if the loader covers the screen during the upload. */
  isAwaited?: boolean;
};

const {uploadTransferFormClick, uploadPanClick} = arnTransferEvents.onClick;

export function useDocumentUpload(
  id: TransferDocument['id'],
  memberId: string,
  onStored: (name: string) => void,
) {
  const [upload, setUpload] = useState<Upload>({fileName: '', stage: 'none'});
  const guard = useGuard({inBackground: true});
  const isForm = id === ARN_TRANSFER_FORM;

  async function handleFileChange(file: PickedFile, isAwaited: boolean) {
    const isCurrent = guard.begin();
    const fileName = file.fileName || upload.fileName;
    setUpload({fileName, stage: 'running', isAwaited});
    const {storedName, message} = await storeDocument(id, memberId, file, isCurrent);
    if (!isCurrent()) return;
    setUpload({fileName, stage: storedName ? 'stored' : 'none', message});
    if (!storedName) return;
    (isForm ? uploadTransferFormClick : uploadPanClick)();
    onStored(storedName);
  }

  const handleUpload = (isAwaited: boolean) =>
    showFilePopup(file => handleFileChange(file, isAwaited), isForm ? 'zip' : undefined).catch(() =>
      setUpload(before => ({...before, message: INVALID_FILE})),
    );

  return {upload, handleUpload};
}
