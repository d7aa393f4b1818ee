import {useRef} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useStepBack} from '#/components/useStepBack';
import {BSE} from '#/domain/accountConstants';
import {getAllMembersSelector} from '#/domain/members';
import {callMemberDetails} from '#/features/portfolio/user/userActions';
import type {Member} from '#/features/portfolio/user/userRecords';
import {getAccountForGuardian} from '#/features/registration/requests';
import {quietly} from '#/services/quietly';
import {useOnMount} from '#/state/hooks';
import {getState, useAppDispatch, useAppSelector, useRead} from '#/state/store';
import {SOMETHING_WENT_WRONG} from '../constants';
import {advisoryEvents, setPlanUserProperties} from '../events';
import {isMinorMember} from '../steps';
import {type SignatureHandle, SignaturePad} from './SignaturePad';

type Props = {
  member: Member;
  planType: string;
  isBusy: boolean;
  onSubmit: (save: SignatureHandle['save']) => Promise<void>;
};

export function SignatureStep({member, planType, isBusy, onSubmit}: Props) {
  const toast = useToast();
  const pad = useRef<SignatureHandle>(null);
  const disabled = useAppSelector(state => state.ria.isCTADisabled);
  const signer = useSigner(member);
  // Off, because a stroke that begins at the screen's edge would count as a swipe back.
  useStepBack({canSwipe: false});

  function resetSign() {
    setPlanUserProperties(planType);
    advisoryEvents.onClick.riaSignResetClick();
    pad.current?.clear();
  }

  const saveSign = () =>
    onSubmit(async () => pad.current?.save()).catch(() => toast({message: SOMETHING_WENT_WRONG}));

  return (
    <AppLayout
      title="E-sign to open account"
      footerSection={
        <KvFooterButton
          buttonActions={[
            {label: 'Reset', testID: 'label-reset', variant: 'secondary', disabled, onPress: resetSign},
            {label: 'Submit', testID: 'label-save', disabled, isLoading: isBusy, onPress: saveSign},
          ]}
        />
      }
    >
      <View style={[a.px8, a.pb12, a.gap16]}>
        <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
          To start investing in direct funds, we will open a new investment account for you. Please verify
          with an e-sign to proceed.
        </KvSize15Weight440>
        <KvSize15Weight520 isParagraph>Sign of {signer}</KvSize15Weight520>
      </View>
      <SignaturePad ref={pad} />
    </AppLayout>
  );
}

/** The person who signs. For a minor it is an adult with an account at the exchange. */
function useSigner(member: Member) {
  const dispatch = useAppDispatch();
  const isMinor = isMinorMember(member);
  const guardian = useRead(
    () => getAccountForGuardian().find(({provider_name}) => provider_name === BSE)?.name,
  );
  useOnMount(() => {
    if (!isMinor) return;
    const known = getState().user.memberDetailsResponse;
    quietly(() => {
      for (const {id} of getAllMembersSelector(getState())) if (!known?.[id]) dispatch(callMemberDetails(id));
    });
  });
  const name = member.display_name ?? '';
  if (!isMinor) return name;
  return guardian ? `${guardian} (Guardian of ${name})` : `Guardian of ${name}`;
}
