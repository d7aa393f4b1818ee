import {useState} from 'react';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {AlertDiscardChanges} from '#/components/primary/vantile/sheets/AlertDiscardChanges';
import {useStepBack} from '#/components/useStepBack';
import {PHONE} from '#/domain/accountConstants';
import {OtpVerification} from '#/features/registration/components/OtpVerification';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {isSet} from '#/state/linkTexts';
import {CodeSentTo} from '../components/CodeSentTo';
import {ContactInput} from '../components/ContactInput';
import {PageIntro} from '../components/PageIntro';
import {canBeTyped, contactWord, isWhole} from '../contacts';
import {nftEvents} from '../events';
import type {NftChangeParams} from '../params';
import {getActiveEmail, getActiveMobile} from './account';
import {useContactRequest} from './useContactRequest';
import {useOverview} from './useOverview';
import type {AccountOfMember} from './WithAccount';

type Props = AccountOfMember & {type: 'phone' | 'email'; params: NftChangeParams};

export const CONTACT_TITLES = {phone: 'Mobile number', email: 'Email'};

/** Changes the mobile number or the e-mail address on a member's folios. */
export function UpdateContact({member, account, type, params}: Props) {
  const navigation = useStackNavigation();
  const overview = useOverview({member, account}, 'isNftRequested');
  const [typed, setTyped] = useState('');
  const isMobile = type === PHONE;
  const word = contactWord(isMobile);
  const newContact = params.flow === 'profile' ? params.newContact : undefined;
  // What a link says of the registered contact doesn't count; only the app can name a new one.
  const registered = isMobile
    ? getActiveMobile(account.contacts).mobileNumber
    : getActiveEmail(account.contacts);
  const contact = (newContact && params.contact) || registered || '';

  const request = useContactRequest({
    type,
    member,
    accountId: account.id,
    contact,
    newContact,
    unfinished: isSet(params.shouldExpire) ? params.nftDetails : null,
    onConfirmed: overview.showFiled,
  });
  useOnMount(() => {
    nftEvents.onLoad[`${type}Nft`]();
  });
  const backToProfile = () =>
    AlertDiscardChanges().then(isSure => isSure && navigation.navigate('personal_info'));
  useStepBack({onBack: newContact ? backToProfile : overview.discard});

  if (request.filed) {
    const whose = request.isCurrentVerified ? 'new' : 'current';
    return (
      <OtpVerification
        key={whose}
        title="Enter OTP"
        subTitle={
          <CodeSentTo
            text={`Verify your ${whose} ${word} by entering the OTP sent on `}
            contact={{id: request.isCurrentVerified ? request.filed : contact, isMobile}}
          />
        }
        otp={request.otp}
        error={request.message}
        setOTP={request.changeOtp}
        isOtpSent
        sendOtpCall={() => {}}
        shouldNotAllowResendOtp
        shouldFocus
        buttonLabel="Continue"
        isLoading={request.isVerifying}
        onContinue={request.verify}
      />
    );
  }

  const isUnchanged = typed !== '' && typed === contact;
  const isReady = !isUnchanged && isWhole({id: typed, isMobile});
  const submit = () => isReady && request.file(typed);
  const error =
    request.message ||
    (isUnchanged && `Enter the new ${word} you wish to update. An OTP will be sent for verification.`);
  return (
    <AppLayout
      title={CONTACT_TITLES[type]}
      keyboardAvoidingView
      footerSection={
        <KvFooterButton
          buttonActions={[
            {
              label: 'Update',
              testID: 'button-nft-request',
              disabled: !isReady,
              isLoading: request.isFiling,
              onPress: submit,
            },
          ]}
        />
      }
    >
      <PageIntro>Update your {word}</PageIntro>
      <ContactInput
        isMobile={isMobile}
        testID={`input-nft-${type}`}
        value={typed}
        onChangeValue={id => canBeTyped({id, isMobile}) && setTyped(id)}
        onClear={() => {
          setTyped('');
          request.clearRefusal();
        }}
        onSubmit={submit}
        suggestMsg={
          <InputInfo
            hideIcon={!error}
            message={error || `An OTP will be sent to the ${word} for verification.`}
          />
        }
      />
    </AppLayout>
  );
}
