import {useOnMount} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {FilePasswordField} from '../components/FilePasswordField';
import {FileUpload} from '../components/FileUpload';
import {externalInvestmentActions as actions} from '../externalInvestmentSlice';
import {useStatementUpload} from '../importing/useStatementUpload';

/** Imports mutual funds from a consolidated account statement on the phone. */
export function UploadCAS() {
  const dispatch = useAppDispatch();
  const {uploadedFile, uploadedFilePassword} = useAppSelector(state => state.externalInvestment);
  const {browse, send} = useStatementUpload('cams');
  useOnMount(() => () => void dispatch(actions.clearUploadedFileData()));

  return (
    <FileUpload
      subHeading="Upload CAS statement"
      uploadFileText="Upload file"
      fileName={uploadedFile.fileName}
      fileTypeText="CAS statement"
      uploadButtonTestID="upload-cas-file"
      handleFileSelect={() => browse(file => dispatch(actions.setUploadedFile(file)))}
      hasPassword={!!uploadedFilePassword}
      hasChanges={!!(uploadedFile.fileName || uploadedFilePassword)}
      actionButtonText="Add External Mutual Funds"
      actionButtonTestID="add-external-fund"
      handleAction={() => send(uploadedFilePassword)}
    >
      <FilePasswordField
        label="File password"
        placeholder="Enter file password"
        testID="file-password-input"
      />
    </FileUpload>
  );
}
