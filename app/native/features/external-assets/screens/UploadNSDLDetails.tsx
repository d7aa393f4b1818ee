import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {DD_MMM_YYYY, formatDate} from '#/domain/dates';
import {validatePANNumber} from '#/domain/validators';
import {getNSDLRecordDate} from '#/features/portfolio/wealth/holdings';
import {useOnMount} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {FileUpload} from '../components/FileUpload';
import {externalInvestmentEvents} from '../events';
import {externalInvestmentActions as actions} from '../externalInvestmentSlice';
import {UploadNSDLData} from '../importing/texts';
import {useStatementUpload} from '../importing/useStatementUpload';

/** Imports stocks from the depository's (NSDL) statement, whose password is the PAN. */
export function UploadNSDLDetails() {
  const dispatch = useAppDispatch();
  const {uploadedFile, uploadedFileError, panNumber, isCheckUpdate} = useAppSelector(
    state => state.externalInvestment,
  );
  const [isPanTyped, setIsPanTyped] = useState(false);
  const panError = validatePANNumber(panNumber, true).panNumber;
  const {browse, send} = useStatementUpload('nsdl', () => {
    dispatch(actions.resetUploadedNsdl());
    setIsPanTyped(false);
  });

  useOnMount(() => {
    externalInvestmentEvents.onLoad.externalInvestmentLoadWithoutProps('Import NSDL CAS PV');
    return () => void dispatch(actions.resetUploadedNsdl());
  });

  return (
    <FileUpload
      subHeading={UploadNSDLData.subHeaderText}
      introduction={<Introduction />}
      uploadFileText={UploadNSDLData.inputboxHeaderText1}
      fileName={uploadedFile.fileName}
      fileTypeText={UploadNSDLData.inputboxHeaderText1}
      fileError={uploadedFileError}
      uploadButtonTestID="button-nsdl-browse-file"
      handleFileSelect={() => browse(file => dispatch(actions.handleNsdlFileChange(file)))}
      hasPassword={!panError}
      hasChanges={isPanTyped || !!uploadedFile.fileName}
      actionButtonText={isCheckUpdate ? 'Update' : 'Add External Stocks'}
      actionButtonTestID="upload-nsdl-button"
      handleAction={() => send(panNumber)}
    >
      <KvInputBox
        label={UploadNSDLData.inputboxHeaderText2}
        placeholder="Enter PAN number"
        testID="nsdl-pancard-input"
        autoCapitalize="characters"
        autoCorrect={false}
        value={panNumber}
        onChangeValue={text => {
          dispatch(actions.handlePanNumberChange(text));
          setIsPanTyped(true);
        }}
        suggestMsg={isPanTyped && !!panError && <InputInfo message={panError} />}
      />
    </FileUpload>
  );
}

function Introduction() {
  const updatedOn = formatDate(useAppSelector(getNSDLRecordDate), DD_MMM_YYYY);
  return (
    <View testID={updatedOn ? undefined : 'text-upload-nsdl-email'} style={atomicStyles.px8}>
      {updatedOn ? (
        <KvSize15Weight440 color={TypographyColors.weak}>Last updated on {updatedOn}</KvSize15Weight440>
      ) : (
        <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
          {UploadNSDLData.description}
          <KvSize15Weight520>{UploadNSDLData.emailText}</KvSize15Weight520>
        </KvSize15Weight440>
      )}
    </View>
  );
}
