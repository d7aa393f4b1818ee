import {type ReactNode, useState} from 'react';
import {View} from 'react-native';
import {VoiceRecommended} from '#/components/icons/VoiceRecommended';
import {withLoader} from '#/components/overlay/useLoader';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {registrationEvents} from '#/services/analytics/registrationEvents';
import {useStackNavigation} from '#/state/hooks';
import {getState, useAppDispatch, useAppSelector, useRead} from '#/state/store';
import {readRecords} from '../contactRequests';
import {useBackToPan} from '../hooks/useBackToPan';
import {useContactCode} from '../hooks/useContactCode';
import {useNextStep} from '../hooks/useNextStep';
import {guardMember} from '../readers';
import {signUpActions} from '../slice';
import {getIndianMobileNumber, getKycEmailContact, getKycMobileContact, getUserEmail} from '../status';
import {ChooseContactModal} from './ChooseContactModal';
import {ContactCode} from './ContactCode';
import {withCode} from './ContactSheet';
import {MergeAccountModal} from './MergeAccountModal';
import {SignupLayout} from './SignupLayout';

const PAN_LINKED = 'pan-linked-contact';
const CURRENT = 'kovantra-contact';

type Props = {
  isMobile: boolean;
  /** Resolves once it is known whether another account has the PAN's contacts. */
  waitForOwners: () => Promise<unknown>;
};

/** Keeps the investor's contact, or replaces it by the PAN's once a code has proved that it is theirs. */
export function ContactChoice({isMobile, waitForOwners}: Props) {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const openNextStep = useNextStep();
  const current = useRead(isMobile ? getIndianMobileNumber : getUserEmail);
  const panLinked = useRead(isMobile ? getKycMobileContact : getKycEmailContact) ?? current;
  const isSaving = useAppSelector(({user}) => user.isProfileLoading);
  const [selected, setSelected] = useState(PAN_LINKED);
  const [sheet, setSheet] = useState<'none' | 'confirm' | 'merge'>('none');
  const [isVerifying, setVerifying] = useState(false);

  const contact = {id: panLinked, isMobile};
  const code = useContactCode(contact, {
    onRefused: leaveCode,
    async onVerified() {
      const isSameMember = guardMember();
      await readRecords();
      if (!isSameMember()) return;
      leaveCode();
      settle();
    },
  });

  // A sheet also reports its closing when another one takes its place.
  const close = (sheet: 'confirm' | 'merge') => () => setSheet(open => (open === sheet ? 'none' : open));

  function leaveCode() {
    setVerifying(false);
    setSheet('none');
  }

  function settle() {
    const {setEmailContactSelected, setMobileContactSelected} = signUpActions;
    dispatch(isMobile ? setMobileContactSelected(true) : setEmailContactSelected(true));
    openNextStep();
  }

  const logChoice = (credential_selected: 'kovantra' | 'pan') =>
    registrationEvents.chooseContact.onClick('Resolve Conflict Click', {credential_selected});

  function submit() {
    code.clearMessage();
    if (selected === PAN_LINKED) return setSheet('confirm');
    logChoice('kovantra');
    settle();
  }

  async function confirm() {
    logChoice('pan');
    await withLoader(waitForOwners());
    if (!navigation.isFocused()) return;
    const {isEmailPresentAlready, isMobilePresentAlready} = getState().signUp;
    if (isEmailPresentAlready || isMobilePresentAlready) setSheet('merge');
    else setVerifying(true);
  }

  if (isVerifying)
    return (
      <ContactCode
        contact={contact}
        code={code}
        otpType={isMobile ? 'mobile' : 'email'}
        isLoading={isSaving}
        onBack={leaveCode}
        // Back to the sheet that led here.
        onDeviceBack={() => setVerifying(false)}
      />
    );

  const kind = isMobile ? 'mobile number' : 'email';
  const title = isMobile ? 'Mobile Number' : 'Email';
  return (
    <Question kind={kind} onSubmit={submit}>
      <KvRadioGroup
        options={[
          {
            key: PAN_LINKED,
            label: <Label title={`PAN-Linked ${title}`}>{withCode(contact)}</Label>,
            prefix: 'Recommended',
            prefixIcon: <VoiceRecommended fill={baseColors.gradient_color_start} />,
            postfix: `You will receive an OTP to verify this ${isMobile ? 'number' : 'email'}.`,
          },
          {
            key: CURRENT,
            label: <Label title={`Kovantra ${title}`}>{withCode({id: current, isMobile})}</Label>,
            prefix: `Current ${isMobile ? 'Number' : 'Email'}`,
          },
        ]}
        selectedOption={{key: selected}}
        onClickHandler={({key}) => setSelected(key)}
      />
      {code.message !== '' && <InputInfo message={code.message} />}
      <ChooseContactModal
        isOpen={sheet === 'confirm'}
        showModal={close('confirm')}
        chooseContactHandler={confirm}
        isMobileContact={isMobile}
        newContact={panLinked}
      />
      <MergeAccountModal
        isOpen={sheet === 'merge'}
        showModal={close('merge')}
        verifyContact={() => setVerifying(true)}
        isMobileContact={isMobile}
        newContact={panLinked}
      />
    </Question>
  );
}

function Question({kind, onSubmit, children}: {kind: string; onSubmit: () => void; children: ReactNode}) {
  useBackToPan(['open_invest_account']);
  return (
    <SignupLayout
      screenHeading="Verification"
      title={`Choose ${kind}`}
      intro={`We detected a different ${kind} linked to your PAN.`}
      buttonActions={[{label: 'Continue', testID: 'button-kyc-contact', onPress: onSubmit}]}
    >
      {children}
    </SignupLayout>
  );
}

const Label = ({title, children}: {title: string; children: string}) => (
  <View style={atomicStyles.gap4}>
    <KvSize16Weight520 isParagraph>{title}</KvSize16Weight520>
    <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
      {children}
    </KvSize15Weight440>
  </View>
);
