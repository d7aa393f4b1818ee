import {useIsFocused} from '@react-navigation/native';
import {useState} from 'react';
import {useLoader} from '#/components/overlay/useLoader';
import {showPdfPopup} from '#/services/uploads';
import {useOnMount} from '#/state/hooks';
import {getNavigationRef} from '#/state/navigationRef';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {useGuard, useOnePress} from '#/state/useGuard';
import {externalInvestmentEvents} from '../events';
import {externalInvestmentActions as actions} from '../externalInvestmentSlice';
import {expectNewVersion} from './afterImport';
import type {CasType, StatementFile} from './records';
import {getPresignedUrl} from './statementUpload';

const showMember = () => getNavigationRef()?.navigate('member_screen');

/** Picking and sending a statement, with the screen covered until it is read. `onSent` runs before that is known. */
export function useStatementUpload(type: CasType, onSent?: () => void) {
  const dispatch = useAppDispatch();
  const picking = useGuard();
  const customerId = useAppSelector(({user}) => user.leadID);
  const {isLoading, uploadedFile} = useAppSelector(state => state.externalInvestment);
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

  const [send, isSending] = useOnePress(async (_, password: string) => {
    if (isLoading) return;
    dispatch(actions.setUploadedFileError(''));
    const file = uploadedFile as StatementFile;
    await getPresignedUrl({
      file,
      customerId,
      password,
      type,
      retryCount,
      setRetryCount,
      onProcessed: showMember,
    });
    expectNewVersion();
    onSent?.();
  });
  useLoader(useIsFocused() && (isLoading || isSending));

  return {browse, send};
}
