import dayjs from 'dayjs';
import {StyleSheet, View} from 'react-native';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {FieldHeading} from '#/components/primary/vantile/inputs/FieldHeading';
import {KvDividerPill} from '#/components/primary/vantile/layout/KvDividerPill';
import {useSuccessToast} from '#/components/primary/vantile/sheets/useSuccessToast';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {DD_MMM_YYYY} from '#/domain/dates';
import {shortenFileName} from '#/features/registration/proofs';
import {copyText} from '#/platform/clipboard';
import {openInbox} from '#/platform/mail';
import {AppConfig} from '#/services/config';
import {useStackNavigation} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {externalInvestmentActions} from '../externalInvestmentSlice';
import {FilePasswordField} from './FilePasswordField';
import {StatementFileRow} from './StatementFileRow';

/** The two ways to send us a statement that came by e-mail. */
export const StatementHandOver = () => (
  <>
    <FieldHeading>Forward it to us</FieldHeading>
    <ForwardCard />
    <View style={styles.divider}>
      <View style={styles.line} />
      <KvDividerPill disabled>or</KvDividerPill>
      <View style={styles.line} />
    </View>
    <FieldHeading>Upload file</FieldHeading>
    <UploadCard />
  </>
);

function ForwardCard() {
  const showToast = useToast();
  const showSuccess = useSuccessToast();

  async function copy() {
    if (await copyText(AppConfig.STATEMENT_MAILBOX_EMAIL)) showSuccess('Email copied');
  }
  async function openMail() {
    if (!(await openInbox())) showToast({message: 'No email app found on this device'});
  }

  return (
    <View style={styles.card}>
      <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
        Please forward the CAS email to the below Kovantra email.
      </KvSize15Weight440>
      {/* A text instead of an input, which would cut off a long address. */}
      <View style={styles.mailbox}>
        <View style={styles.address}>
          <KvSize15Weight440 isParagraph>{AppConfig.STATEMENT_MAILBOX_EMAIL}</KvSize15Weight440>
        </View>
        <KvPressable role="button" testID="copy-email-address" style={styles.copy} onPress={copy}>
          <KvSize15Weight520 color={TypographyColors.primary}>Copy</KvSize15Weight520>
        </KvPressable>
      </View>
      <KvButton variant="tertiaryLight" testID="open-email-app" onPress={openMail}>
        Open Email App
      </KvButton>
    </View>
  );
}

function UploadCard() {
  const dispatch = useAppDispatch();
  const navigation = useStackNavigation();
  const fileName = useAppSelector(({externalInvestment}) => externalInvestment.uploadedFile.fileName);

  function upload() {
    dispatch(externalInvestmentActions.setUploadType('cams'));
    navigation.navigate('upload_cas');
  }

  return (
    <View style={styles.card}>
      {fileName ? (
        <>
          <StatementFileRow
            title={`CAS Uploaded on ${dayjs().format(DD_MMM_YYYY)}`}
            caption={shortenFileName(fileName)}
          />
          <FilePasswordField placeholder="Enter Password" testID="input-file-password" showContainerBorder />
        </>
      ) : (
        <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
          Upload CAS to monitor your mutual fund investments.
        </KvSize15Weight440>
      )}
      <KvButton variant="tertiaryLight" testID="upload-cas-button" onPress={upload}>
        Upload CAS
      </KvButton>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {backgroundColor: baseColors.white, borderRadius: 13, padding: 16, gap: 12},
  mailbox: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: baseColors.gray_200,
    borderRadius: 14,
  },
  address: {flex: 1, paddingLeft: 12, paddingVertical: 8},
  copy: {padding: 12},
  divider: {flexDirection: 'row', alignItems: 'center', marginVertical: 20},
  line: {flex: 1, height: 1, backgroundColor: baseColors.gray_300},
});
