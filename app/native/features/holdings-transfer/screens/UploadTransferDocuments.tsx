import {useState} from 'react';
import {View} from 'react-native';
import {GoHome} from '#/components/GoHome';
import {Error as ErrorMark} from '#/components/icons/Error';
import {useLoader} from '#/components/overlay/useLoader';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {AlertDiscardChanges} from '#/components/primary/vantile/sheets/AlertDiscardChanges';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {
  KvSize14Weight440,
  KvSize14Weight520,
  KvSize15Weight440,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useStepBack} from '#/components/useStepBack';
import {EMAIL} from '#/domain/accountConstants';
import {useOnFocus, useStackNavigation} from '#/state/hooks';
import {useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {DocumentHelp} from '../components/DocumentHelp';
import {DocumentSection} from '../components/DocumentSection';
import {TransferFormEmailSection} from '../components/TransferFormEmailSection';
import {arnTransferEvents} from '../events';
import {useDocumentUpload} from '../hooks/useDocumentUpload';
import {useMemberName} from '../hooks/useMemberName';
import {getMoveToKovantraData} from '../progress';
import {resendForms, submitDocuments} from '../requests';
import {type TransferDocument, uploadDocumentsData} from '../texts';

const [FORM, PAN] = uploadDocumentsData;

/** Uploads the signed forms and the signed PAN card of the member whose funds are being moved. */
export function UploadTransferDocuments() {
  const [memberId] = useState(() => getMoveToKovantraData()?.memberId);
  return memberId ? <DocumentsOfMember memberId={memberId} /> : <GoHome />;
}

function DocumentsOfMember({memberId}: {memberId: string}) {
  const navigation = useStackNavigation();
  const showToast = useToast();
  const memberName = useMemberName(memberId);
  const email = useAppSelector(
    ({user}) =>
      user.userDetailsResponse?.contacts?.find(({contact_type}) => contact_type === EMAIL)?.communication_id,
  );
  const [storedNames, setStoredNames] = useState<string[]>([]);
  const [help, setHelp] = useState<{id: TransferDocument['id']; isOpen: boolean}>({
    id: FORM.id,
    isOpen: false,
  });
  const addName = (name: string) => setStoredNames(before => [...before, name]);
  const form = useDocumentUpload(FORM.id, memberId, addName);
  const pan = useDocumentUpload(PAN.id, memberId, addName);
  const uploads = [form.upload, pan.upload];
  const chosen = uploads.filter(({fileName}) => fileName).length;

  useOnFocus(() => void arnTransferEvents.onLoad.uploadDocs());
  useLoader(uploads.some(({isAwaited}) => isAwaited));

  async function askBeforeLeaving() {
    if ((await AlertDiscardChanges()) && navigation.isFocused()) navigation.goBack();
  }
  useStepBack({onBack: chosen ? askBeforeLeaving : undefined});

  const tellFailure = (message: string) =>
    showToast({message, icon: <ErrorMark fill={baseColors.white} />, offset: 100});

  const [handleResendEmail] = useOnePress(async isCurrent => {
    if (!(await resendForms()) && isCurrent()) tellFailure('The forms were not sent, please try again');
  });
  const [handleSubmitDocuments, isSubmitting] = useOnePress(async isCurrent => {
    // Clear the message of an earlier failure.
    showToast({message: ''});
    if (await submitDocuments(storedNames)) return () => navigation.popTo('steps_move_to_kovantra');
    if (isCurrent()) tellFailure('Upload failed, please try again');
  });

  const sectionOf = (document: TransferDocument, {upload, handleUpload}: typeof form) => ({
    document,
    upload,
    email,
    onHelp: () => setHelp({id: document.id, isOpen: true}),
    // The first file uploads while the second is being chosen. With the second, the loader covers the screen.
    onUpload: () => isSubmitting || handleUpload(chosen === 1),
  });

  const submit = {
    label: 'Submit',
    testID: 'button-upload-submit',
    disabled: uploads.some(({stage}) => stage !== 'stored'),
    isLoading: isSubmitting,
    onPress: () => handleSubmitDocuments(),
  };

  return (
    <AppLayout
      title="Upload Transfer Documents"
      footerSection={<KvFooterButton alignment="column" buttonActions={[submit]} />}
    >
      <View style={a.px8}>
        <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
          We require the following documents to move for {memberName}.
        </KvSize15Weight440>
      </View>
      <DocumentSection {...sectionOf(FORM, form)}>
        <View style={[a.flexRowVerticalCenter, a.px8, a.mt12, {flexWrap: 'wrap', gap: 4}]}>
          <KvSize14Weight440 color={TypographyColors.weak}>Didn't receive forms?</KvSize14Weight440>
          <KvPressable
            role="button"
            testID="button-resend-to-email"
            hitSlop={12}
            onPress={() => handleResendEmail()}
          >
            <KvSize14Weight520 color={TypographyColors.primary}>Resend to Email</KvSize14Weight520>
          </KvPressable>
        </View>
      </DocumentSection>
      <DocumentSection {...sectionOf(PAN, pan)} />
      <KvBottomSheet open={help.isOpen} onDismiss={() => setHelp({...help, isOpen: false})} label="Help">
        <DocumentHelp id={help.id} email={email} />
      </KvBottomSheet>
      <TransferFormEmailSection />
    </AppLayout>
  );
}
