import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {AddPlus} from '#/components/icons/AddPlus';
import {ChequeIcon} from '#/components/icons/ChequeIcon';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {PassbookStatementIcon} from '#/components/icons/PassbookStatementIcon';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {registrationEvents} from '#/services/analytics/registrationEvents';
import {showFilePopup} from '#/services/uploads';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {ProofFile} from '../components/ProofFile';
import {SignupLayout} from '../components/SignupLayout';
import {BANK_DOCUMENT_TYPE} from '../constants';
import {useBackToBank} from '../hooks/useBackToBank';
import {useNextStep} from '../hooks/useNextStep';
import {useWrite} from '../hooks/useWrite';
import {handInProof, shortenFileName, UPLOAD_FAILED} from '../proofs';
import {guardMember} from '../readers';
import {getFileExtensionSafe, getFileNameSafe} from '../requests';
import {signUpActions} from '../slice';

/** Asks for a paper from the bank, after the account couldn't be verified by itself. */
export function VerifyBankAccount() {
  const dispatch = useAppDispatch();
  const write = useWrite();
  const openNextStep = useNextStep();
  const {uploadedFile: file, uploadedFileError: error, isLoading} = useAppSelector(({signUp}) => signUp);
  const [proof, setProof] = useState(BANK_DOCUMENT_TYPE[0]);
  const hasFile = Boolean(file.file);

  useEffect(() => {
    registrationEvents.verifyBank.onLoad('Manual Bank Verification PV');
  }, []);

  useBackToBank();

  const tell = (message: string) => dispatch(signUpActions.handleFileUploadError(message));

  function browse() {
    registrationEvents.verifyBank.onClick('Browse File Click');
    showFilePopup(picked => {
      dispatch(signUpActions.handleFileChange(picked));
      if (!getFileExtensionSafe(picked)) tell('Unsupported file format. Please try again.');
    });
  }

  async function submit() {
    const extension = getFileExtensionSafe(file);
    if (!extension) return tell('Unable to determine file type. Please try uploading the file again.');
    if (typeof file.file !== 'string') return tell('Invalid file. Please try uploading the file again.');
    const documentType = proof?.key ?? '';
    const isSameMember = guardMember();
    try {
      const context = 'Upload bank document';
      const isStored = await handInProof({file, extension, documentType, context, write});
      if (!isStored) return;
      if (!isSameMember()) return;
      dispatch(signUpActions.setIsAccountCreated(true));
      openNextStep();
    } catch {
      if (isSameMember()) tell(UPLOAD_FAILED);
    }
  }

  return (
    <SignupLayout
      title="Verify bank account"
      intro="We were unable to verify your account. Please upload supporting documents to verify your bank account."
      buttonActions={[
        {
          label: 'Continue',
          testID: 'button-verify-bank-continue',
          isLoading,
          disabled: !hasFile || error !== '',
          onPress: submit,
        },
      ]}
    >
      <KvRadioGroup
        headerText="Document type"
        options={BANK_DOCUMENT_TYPE}
        selectedOption={proof}
        onClickHandler={setProof}
      />
      <View style={[atomicStyles.px8, atomicStyles.pt12, atomicStyles.pb16]}>
        <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
          {`Please upload a clear scanned copy of your bank ${proof?.label.toLowerCase()}. Ensure that account holder name is same as that on your PAN.`}
        </KvSize15Weight440>
      </View>
      {hasFile && (
        <View style={[atomicStyles.bgWhite, atomicStyles.cardContainer, atomicStyles.mb12]}>
          <ProofFile
            icon={proof?.key === 'bank_cheque' ? <ChequeIcon /> : <PassbookStatementIcon />}
            title={shortenFileName(getFileNameSafe(file))}
            note="Bank proof"
          />
        </View>
      )}
      <KvPressable
        role="button"
        testID="card-bank-proof-browse-file"
        onPress={browse}
        style={[
          atomicStyles.bgWhite,
          atomicStyles.cardContainer,
          atomicStyles.flexRowVerticalCenter,
          atomicStyles.gap12,
        ]}
      >
        <AddPlus />
        <View style={atomicStyles.flexOne}>
          <KvSize16Weight520 isParagraph>Browse File</KvSize16Weight520>
        </View>
        <ChevronRight width={18} height={18} />
      </KvPressable>
      {error !== '' && <InputInfo message={error} />}
    </SignupLayout>
  );
}
