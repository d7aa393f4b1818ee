import {useState} from 'react';
import {GoHome} from '#/components/GoHome';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {DEFAULT_USER_NAME, PAN_LENGTH} from '#/domain/accountConstants';
import {validateName} from '#/domain/validators';
import {callUserDetails} from '#/features/portfolio/user/userActions';
import type {Member} from '#/features/portfolio/user/userRecords';
import {PanField} from '#/features/registration/components/PanField';
import {KIND} from '#/features/registration/constants';
import {type PanProblems, readPanRefusal} from '#/features/registration/refusals';
import {callUpdateRegistrationDetails} from '#/features/registration/slice';
import {checkValidName} from '#/features/registration/validName';
import {getPrimaryMemberIdForRIA} from '#/services/loginSession';
import {quietly} from '#/services/quietly';
import {reasonOf} from '#/services/requestThunk';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {SOMETHING_WENT_WRONG} from '../constants';
import {useSteps} from '../hooks/useSteps';
import {useSubscriber} from '../hooks/useSubscriber';

/** Asks for the name and the PAN for the agreement. */
export function DirectForm({route: {params}}: ScreenProps<'direct_account'>) {
  const {member} = useSubscriber(params?.member_id);
  return member ? <Form key={member.id} member={member} /> : <GoHome />;
}

function Form({member}: {member: Member}) {
  const dispatch = useAppDispatch();
  const toast = useToast();
  const {openStep} = useSteps();
  const [typedName, setName] = useState<string>();
  const [typedPan, setPan] = useState('');
  const [problems, setProblems] = useState<PanProblems>({});
  const name = typedName ?? (member.first_name === DEFAULT_USER_NAME ? '' : (member.first_name ?? ''));
  const isPanLocked = !!member.masked_pan;
  const pan = member.masked_pan || typedPan;

  const [save, isLoading] = useOnePress(async isCurrent => {
    const data = [
      // The account has its holder's name, so a relative's name must not replace it.
      ...(member.id === getPrimaryMemberIdForRIA() ? [{kind: KIND.USER, name}] : []),
      {kind: KIND.MEMBER, id: member.id, first_name: name},
      ...(isPanLocked ? [] : [{kind: KIND.PAN, account_number: pan}]),
    ];
    const result = await dispatch(
      callUpdateRegistrationDetails({api_version: '1.0', context: 'string', data}),
    );
    if (!isCurrent()) return;
    if (callUpdateRegistrationDetails.rejected.match(result)) {
      const refusal = readPanRefusal(result.payload);
      if (typeof refusal === 'object' && refusal.problems.isDuplicate) setProblems(refusal.problems);
      else toast({message: reasonOf(result.payload, SOMETHING_WENT_WRONG), position: 'top'});
      return;
    }
    await quietly(() => dispatch(callUserDetails()));
    if (isCurrent()) openStep('advisory_agreement', member.id);
  });

  const disabled = !checkValidName(name) || pan.length !== PAN_LENGTH || !!problems.panNumber;

  return (
    <AppLayout
      keyboardAvoidingView
      screenHeading="Get started to invest in Direct funds"
      title="Hi, let’s get to know you!"
      contentContainerStyle={a.pt20}
      footerSection={
        <KvFooterButton
          buttonActions={[
            {label: 'Continue', testID: 'button-add-name-pan-ria', isLoading, disabled, onPress: save},
          ]}
        />
      }
    >
      <KvInputBox
        label="What’s your name?"
        placeholder="Enter your name as per Aadhaar"
        testID="textinput-family-name-signup"
        autoFocus
        maxLength={50}
        showContainerBorder
        value={name}
        onChangeValue={text => !validateName(text).name && setName(text)}
        suggestMsg={<InputInfo message="Enter Name as per Aadhaar" hideIcon />}
      />
      <PanField
        pan={pan}
        onPan={setPan}
        problems={problems}
        onProblems={setProblems}
        isDisabled={isPanLocked || isLoading}
      />
    </AppLayout>
  );
}
