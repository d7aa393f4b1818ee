import {useState} from 'react';
import {KeyboardAvoidingView, View} from 'react-native';
import {GoHome} from '#/components/GoHome';
import {header} from '#/components/header';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {KvSize16Weight520} from '#/components/primary/vantile/typography';
import {firstMember} from '#/domain/members';
import {capitalizeWords} from '#/domain/utilities';
import {financialPlanEvents} from '#/features/financial-plan/events';
import {getAssetAllocationForUser} from '#/features/financial-plan/investorRates';
import {getStoredPlan} from '#/features/planner/plan/answers';
import type {GoalResult} from '#/features/planner/records';
import {deviceOS} from '#/platform/os';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {dispatch, useAppSelector} from '#/state/store';
import {createChat, type Footer} from '../what-if/chat';
import {AddNameAndDob} from '../what-if/components/AddNameAndDob';
import {AnswerRow} from '../what-if/components/AnswerRow';
import {MainChatPrompt} from '../what-if/components/MainChatPrompt';
import {WHAT_IF_HEADER, WHAT_IF_TYPE_FP_CREATION} from '../what-if/constants';
import {talkAboutFirstPlan} from '../what-if/draftPlan';
import {talkAboutPlan} from '../what-if/planConversation';
import {whatIfActions} from '../what-if/whatIfSlice';

/** A scripted chat about the saved plan. Without a plan it makes a first one. */
export function WhatIf({route: {params = {}}}: ScreenProps<'what_if'>) {
  const hasPlan = useAppSelector(state => !!getStoredPlan(state)?.api_payload);
  // The draft replaces the stored plan, so wait until it is certain that there is none.
  const isKnown = useAppSelector(state => !!state.user.meJsonResponse);
  const {fpGoalDetails, contextualType} = params;
  if (!hasPlan && !(isKnown && contextualType === WHAT_IF_TYPE_FP_CREATION)) return <GoHome />;
  return <Conversation hasPlan={hasPlan} goals={Array.isArray(fpGoalDetails) ? fpGoalDetails : []} />;
}

function Conversation({hasPlan, goals}: {hasPlan: boolean; goals: GoalResult[]}) {
  const navigation = useStackNavigation();
  const prompts = useAppSelector(state => state.whatIf.prompts);
  const firstName = useAppSelector(state => firstMember(state)?.first_name);
  const [footer, setFooter] = useState<Footer>(null);
  const [chat] = useState(() => createChat(setFooter));

  useOnMount(() => {
    financialPlanEvents.onClick.financialPlanChatStarted({chat_context: ''});
    dispatch(whatIfActions.invalidateWhatIf());
    const onLeft = () => {
      navigation.goBack();
      chat.end();
    };
    navigation.setOptions(
      header({
        left: 'close',
        onLeft,
        headerTitle: () => <KvSize16Weight520>{WHAT_IF_HEADER}</KvSize16Weight520>,
      }),
    );
    getAssetAllocationForUser();
    if (hasPlan) talkAboutPlan(chat, navigation, goals);
    else talkAboutFirstPlan(chat, navigation);
    return chat.stop;
  });

  return (
    <KeyboardAvoidingView
      style={a.flexOne}
      behavior={deviceOS() === 'ios' ? 'padding' : 'height'}
      keyboardVerticalOffset={deviceOS() === 'android' ? 40 : 0}
    >
      <SContainerView notchAreabackground={baseColors.white}>
        <View style={[a.flexOne, a.borderTopGray100]}>
          <MainChatPrompt
            prompts={prompts}
            buttonAction={chat.buttonAction}
            isLoading={footer === 'waiting'}
            customerName={capitalizeWords(firstName)}
          />
        </View>
        {footer === 'name-form' && <AddNameAndDob buttonAction={chat.buttonAction} />}
        {!!footer && typeof footer === 'object' && <AnswerRow key={footer.id} question={footer} />}
      </SContainerView>
    </KeyboardAvoidingView>
  );
}
