import {useIsFocused} from '@react-navigation/native';
import {useState} from 'react';
import {useLoader} from '#/components/overlay/useLoader';
import {showPdfPopup} from '#/services/uploads';
import {useOnMount} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {useGuard, useOnePress} from '#/state/useGuard';
import {externalInvestmentEvents} from '../events';
import {externalInvestmentActions as actions} from '../externalInvestmentSlice';
import type {CasType, StatementFile} from './records';
import {importStatement} from './statementUpload';

/** Picks and sends a statement, and covers the screen until it is read. Then calls `onEnd`, unless the screen has been closed. */
export function useStatementUpload(type: CasType, onEnd?: () => void) {
  const dispatch = useAppDispatch();
  const picking = useGuard();
  const form = useGuard({inBackground: true});
  const activeId = useAppSelector(({user}) => user.activeMember?.id ?? '');
  // Keep the member: a link may open a page above this one on which another is chosen.
  const [memberId] = useState(activeId);
  const uploadedFile = useAppSelector(state => state.externalInvestment.uploadedFile);
  const [retryCount, setRetryCount] = useState(0);

  useOnMount(() => {
    dispatch(actions.setUploadType(type));
    dispatch(actions.setUploadedFileError(''));
  });

  function browse(onFile: (file: StatementFile) => void) {
    externalInvestmentEvents.onClick.externalInvestmentClick('Browse File Click', {cas_type: type});
    const isCurrent = picking.begin();
    showPdfPopup(picked => {
      if (isCurrent()) onFile({fileName: picked.fileName, file: picked.uri, type: picked.type});
    });
  }

  const [send, isSending] = useOnePress(async (isCurrent, password: string) => {
    dispatch(actions.setUploadedFileError(''));
    const [file, isOpen] = [uploadedFile as StatementFile, form.begin()];
    await importStatement({
      file,
      memberId,
      password,
      type,
      retryCount,
      setRetryCount,
      isCurrent,
      isOpen,
    });
    if (isOpen()) onEnd?.();
  });
  useLoader(useIsFocused() && isSending);

  return {browse, send};
}
