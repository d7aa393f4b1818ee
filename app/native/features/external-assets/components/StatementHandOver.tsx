import dayjs from 'dayjs';
import {StyleSheet, View} from 'react-native';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {KvDividerPill} from '#/components/primary/vantile/layout/KvDividerPill';
import {useSuccessToast} from '#/components/primary/vantile/sheets/useSuccessToast';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {DD_MMM_YYYY} from '#/domain/dates';
import {copyText} from '#/platform/clipboard';
import {openInbox} from '#/platform/mail';
import {AppConfig} from '#/services/config';
import {useStackNavigation} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {externalInvestmentActions} from '../externalInvestmentSlice';
import {shortFileName} from '../importing/wording';
import {FieldHeading} from './FieldHeading';
import {FilePasswordField} from './FilePasswordField';
import {StatementFileRow} from './StatementFileRow';

/** The two ways in which a mailed statement reaches the service. */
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
      <KvInputBox
        aria-label="Kovantra email"
        testID="copy-email-address"
        isDisabled
        showContainerBorder
        bottomMargin={null}
        value={AppConfig.STATEMENT_MAILBOX_EMAIL}
        suffixIcon="Copy"
        suffixClick={copy}
      />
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
            caption={shortFileName(fileName)}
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
  divider: {flexDirection: 'row', alignItems: 'center', marginVertical: 20},
  line: {flex: 1, height: 1, backgroundColor: baseColors.gray_300},
});
