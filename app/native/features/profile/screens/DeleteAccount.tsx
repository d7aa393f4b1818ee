import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {TextAreaInput} from '#/components/primary/vantile/inputs/TextAreaInput';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {ChoiceField} from '#/components/primary/vantile/pickers/ChoiceField';
import {
  KvSize14Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {composeMail} from '#/platform/mail';
import {useOnMount} from '#/state/hooks';
import {useAppSelector} from '#/state/store';
import {PageIntro} from '../components/PageIntro';
import {profileEvents} from '../events';
import {deletionMail} from '../mails';

const TEXT_AREA_ID = 'TEXT_AREA_INPUT';

const REASONS = [
  "Don't use this account",
  'Want to create a new account',
  'App is too complicated',
  'Too many emails',
  'Not relevant to me',
  'App is slow',
  'Other',
].map((label, place) => ({key: String(place), label}));

/** The app deletes nothing: it writes the request that the support team acts on. */
export function DeleteAccount() {
  const email = useAppSelector(({user}) => user.emailContact?.communication_id ?? '');
  const [reason, setReason] = useState({key: '', label: ''});
  const [feedback, setFeedback] = useState('');
  useOnMount(() => {
    profileEvents.common.onLoad('Delete Account PV');
  });

  function write() {
    profileEvents.common.onClick('Delete Account Email Click');
    composeMail(deletionMail(email, reason.label, feedback));
  }

  return (
    <AppLayout
      title="Delete your account"
      keyboardAwareScrollView
      footerSection={
        <>
          <View style={[a.px20, a.py8]}>
            <KvSize14Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
              Send a request via email to start the account deletion process
            </KvSize14Weight440>
          </View>
          <KvFooterButton
            buttonActions={[
              {label: 'Send us an Email', testID: 'DELETE-ACCOUNT', disabled: !reason.label, onPress: write},
            ]}
          />
        </>
      }
    >
      <PageIntro>Permanently delete your Kovantra account, including your data.</PageIntro>
      <ChoiceField
        label="Reason for deleting account"
        placeholder="Select a reason"
        testID="DELETE-REASON"
        sheetID="DELETE-REASON-MODAL"
        title="Reason for Deleting Account"
        options={REASONS}
        selectedKey={reason.key}
        onPick={setReason}
      />
      <View accessible role="heading" style={[a.px8, a.mb12]}>
        <KvSize15Weight520 isParagraph color={TypographyColors.base}>
          Is there more feedback you’d like to share?
        </KvSize15Weight520>
      </View>
      <TextAreaInput
        testID={TEXT_AREA_ID}
        placeholder="Enter your feedback (Optional)"
        value={feedback}
        onChangeText={setFeedback}
      />
    </AppLayout>
  );
}
