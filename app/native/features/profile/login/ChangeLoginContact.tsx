import {useEffect, useState} from 'react';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {AlertDiscardChanges} from '#/components/primary/vantile/sheets/AlertDiscardChanges';
import {useStepBack} from '#/components/useStepBack';
import {INDIA_REGIONAL_CODE, PHONE_LENGTH} from '#/domain/accountConstants';
import {isMultiInvestorAccount} from '#/domain/members';
import {useWealth} from '#/features/portfolio/hooks';
import {userActions} from '#/features/portfolio/user/userSlice';
import {MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import {MergeAccountModal} from '#/features/registration/components/MergeAccountModal';
import {OtpVerification} from '#/features/registration/components/OtpVerification';
import {contactUpdate} from '#/features/registration/contactRequests';
import {useContactCode} from '#/features/registration/hooks/useContactCode';
import {dismissKeyboard} from '#/platform/keyboard';
import {deviceOS} from '#/platform/os';
import {pickOwnNumber} from '#/platform/phoneHint';
import {quietly} from '#/services/quietly';
import {guardPerson} from '#/state/guard';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {dispatch, getState, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {getNftList} from '../changeRequests/api';
import type {NftRecord} from '../changeRequests/records';
import {CodeSentTo} from '../components/CodeSentTo';
import {ContactInput} from '../components/ContactInput';
import {PageIntro} from '../components/PageIntro';
import {QuestionSheet} from '../components/QuestionSheet';
import {canBeTyped, contactWord, isWhole} from '../contacts';
import {profileEvents} from '../events';
import {afterEmailChange, afterNumberChange} from './afterChange';
import {EMAIL_WORDING, hintOf, MOBILE_WORDING, MODES, modeOf} from './wording';

const {onLoad, onClick} = profileEvents.common;
const WITH_US = {managed_by: MANAGED_BY.KOVANTRA};

type Props = {isMobile: boolean; inputID: string; buttonID: string};

/** Adds, verifies or changes the contact that the investor logs in with, by a code that is sent to it. */
export function ChangeLoginContact({isMobile, inputID, buttonID}: Props) {
  const navigation = useStackNavigation();
  const saved = useAppSelector(({user}) => (isMobile ? user.mobileContact : user.emailContact));
  const isSaving = useAppSelector(({user}) => user.isProfileLoading);
  const hasHoldings = Boolean(useWealth(WITH_US)?.current_value);
  const savedId = saved?.communication_id ?? '';
  const [typed, setTyped] = useState(!isMobile || saved?.region_code === INDIA_REGIONAL_CODE ? savedId : '');
  const [isMistyped, setMistyped] = useState(false);
  const [isAskingForCode, setAskingForCode] = useState(false);
  const [isSent, setSent] = useState(false);
  const [isSheetOpen, setSheetOpen] = useState(false);
  /** The fund houses are to get the contact too. */
  const [isForFolios, setForFolios] = useState(false);
  const [requests, setRequests] = useState<NftRecord[]>([]);

  const wording = isMobile ? MOBILE_WORDING : EMAIL_WORDING;
  const word = contactWord(isMobile);
  const mode = modeOf(saved);
  const contact = {id: typed, isMobile};
  const isReady = isWhole(contact) && !(mode === 'change' && typed === savedId);
  const otpEvent = {otp_context: 'verify', otp_channel: wording.channel};

  const code = useContactCode(contact, {
    hasLoader: true,
    waitsForPress: true,
    asksToLink: true,
    onRefused() {
      setAskingForCode(false);
      setSheetOpen(false);
    },
    updateWith: otp => ({
      ...contactUpdate(
        contact,
        otp,
        isMobile ? {is_primary: saved?.is_primary ?? true, trigger_nft: false} : {trigger_nft: isForFolios},
      ),
      api_version: '1.1.0',
    }),
  });

  useEffect(() => {
    onLoad(wording.pageView, {action: mode});
  }, [wording, mode]);

  useOnMount(() => {
    const member_id = getState().user.activeMember?.id;
    if (isMobile && member_id)
      quietly(() => getNftList({member_id})).then(
        ({data}) => setRequests(data.data.items),
        () => {},
      );
    // A later visit starts without this one's refusal.
    return () => void dispatch(userActions.setUserUpdateToastMessage(''));
  });

  function leaveCode() {
    code.leave();
    setAskingForCode(false);
  }
  const askToLeave = () => AlertDiscardChanges().then(isSure => isSure && navigation.goBack());
  const leaveField = typed !== '' && typed !== savedId ? askToLeave : undefined;
  useStepBack({onBack: isAskingForCode ? leaveCode : leaveField});

  function type(id: string) {
    code.clearMessage();
    if (canBeTyped({id, isMobile})) setTyped(id);
    setMistyped(!isWhole({id, isMobile}));
  }

  function offerOwnNumbers() {
    if (!isMobile || deviceOS() !== 'android') return;
    pickOwnNumber().then(
      picked => {
        const id = picked.replace(/\D/g, '').slice(-PHONE_LENGTH);
        type(canBeTyped({id, isMobile}) ? id : '');
      },
      () => setMistyped(false),
    );
  }

  function askForCode(isForFoliosToo: boolean) {
    setForFolios(isForFoliosToo);
    setSent(false);
    setAskingForCode(true);
  }

  function proceed() {
    if (!isReady) return;
    code.clearMessage();
    if (hasHoldings && (isMobile ? isMultiInvestorAccount() : mode === 'change')) {
      dismissKeyboard();
      setSheetOpen(true);
    } else askForCode(isMobile && hasHoldings);
  }

  const [confirm, isConfirming] = useOnePress(async isCurrent => {
    const isSamePerson = guardPerson();
    if (!(await code.verify()) || !isSamePerson()) return;
    const done = {navigation, isCurrent, successText: `${wording.name} ${MODES[mode].done}`};
    if (isMobile) await afterNumberChange(done, {number: typed, isForFolios, requests});
    else afterEmailChange(done);
  });

  const error = code.message || (isMistyped && `Enter a valid ${word}`);
  const note = error || hintOf(isMobile, saved);
  return (
    <>
      {isAskingForCode ? (
        <OtpVerification
          title="Enter OTP"
          subTitle={
            <CodeSentTo
              text={`Verify your ${word} by entering the OTP sent to${wording.beforeContact}`}
              contact={contact}
            />
          }
          otp={code.otp}
          error={code.message}
          setOTP={code.change}
          sendOtpCall={() => {
            setSent(true);
            onLoad('Enter OTP PV', otpEvent);
            code.send();
          }}
          resendOtpCall={() => {
            onClick('Resend OTP Click', otpEvent);
            code.send();
          }}
          isOtpSent={isSent}
          shouldFocus={!code.isLinkOpen}
          buttonLabel="Confirm"
          isLoading={isConfirming}
          onContinue={confirm}
        />
      ) : (
        <AppLayout
          title={`Enter your ${word}`}
          keyboardAvoidingView
          footerSection={
            <KvFooterButton
              buttonActions={[
                {
                  label: MODES[mode].button,
                  testID: buttonID,
                  disabled: !isReady,
                  isLoading: isSaving,
                  onPress: proceed,
                },
              ]}
            />
          }
        >
          <PageIntro>
            {mode === 'change'
              ? `Your Kovantra account will be linked to this ${word}.`
              : `Verify your ${word}.`}
          </PageIntro>
          <ContactInput
            isMobile={isMobile}
            testID={inputID}
            value={typed}
            isDisabled={isSheetOpen}
            onChangeValue={type}
            onClear={() => type('')}
            onFocus={offerOwnNumbers}
            onSubmit={proceed}
            suggestMsg={note !== '' && <InputInfo hideIcon={!error} message={note} />}
          />
        </AppLayout>
      )}
      {!isAskingForCode && (
        <QuestionSheet
          {...wording.sheet}
          open={isSheetOpen}
          onDismiss={() => setSheetOpen(false)}
          answers={[
            {label: wording.yes, testID: 'NFT-REQUEST-BTN', onPress: () => askForCode(true)},
            {
              label: wording.no,
              testID: 'LATER-BTN',
              variant: 'tertiaryWhite',
              onPress: () => askForCode(false),
            },
          ]}
        />
      )}
      <MergeAccountModal
        isOpen={code.isLinkOpen}
        showModal={code.settleLink}
        verifyContact={() => code.settleLink(true)}
        isMobileContact={isMobile}
        newContact={typed}
      />
    </>
  );
}
