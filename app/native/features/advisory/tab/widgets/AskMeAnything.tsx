import {useNavigation} from '@react-navigation/native';
import {useRef, useState} from 'react';
import {Image, ImageBackground, StyleSheet, type TextInput, View} from 'react-native';
import {Arrow} from '#/components/icons/Arrow';
import {Error as ErrorMark} from '#/components/icons/Error';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvIconButton} from '#/components/primary/vantile/buttons/KvIconButton';
import {TextField} from '#/components/primary/vantile/inputs/TextField';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useAnnouncement} from '#/components/primary/vantile/useAnnouncement';
import {InsightEvents} from '#/features/dashboards/events';
import {AMA_QUESTION_LIST} from '#/features/portfolio/insights/insightConstants';
import {HTTPStatusCodes} from '#/services/client';
import {ROUTING_ASSISTANT_ID} from '#/services/config';
import {createFreshdeskTicket, ticketRequest} from '#/services/helpDesk';
import {isImpersonated} from '#/services/impersonation';
import {useOnePress} from '#/state/useGuard';
import {useHasEmail} from '../hooks';
import {Marquee} from '../parts/Marquee';
import {WHITE_CARD, WidgetFrame, type WidgetProps} from '../parts/WidgetFrame';

const SHORTEST_QUESTION = 10;

const EXPERT_CHAT = {
  assistance: JSON.stringify([{label: 'Master Assistant', assistantId: ROUTING_ASSISTANT_ID}]),
  welcomeMessage:
    "I'm here to help with any expert advice, financial planning & goals and explore app features.",
};

/** Sends a question to the advisers. Only for investors with an e-mail address, as the answer comes by e-mail. */
export function AskMeAnything(props: WidgetProps) {
  const hasEmail = useHasEmail();
  const [isNoted, setIsNoted] = useState(false);
  if (!hasEmail) return null;
  return (
    <WidgetFrame {...props} title="Finance questions? Ask Kovantra">
      {isNoted ? <Noted /> : <Question onNoted={() => setIsNoted(true)} />}
    </WidgetFrame>
  );
}

function Question({onNoted}: {onNoted: () => void}) {
  const navigation = useNavigation();
  const showToast = useToast();
  const field = useRef<TextInput>(null);
  const [question, setQuestion] = useState('');
  const [isSubmitted, setIsSubmitted] = useState(false);

  const [submitQuestion, isSending] = useOnePress(async () => {
    InsightEvents.onClick.cardClick('AMA');
    setIsSubmitted(true);
    // The HTTP client has already reported a failure.
    const answer = await createFreshdeskTicket(ticketRequest({description: question})).catch(() => undefined);
    if (answer?.status === HTTPStatusCodes.SUCCESS) onNoted();
    else
      showToast({message: 'Request failed, please try again', icon: <ErrorMark fill={baseColors.white} />});
  });

  function leadManagerToChat() {
    if (!isImpersonated()) return;
    // If the field kept the focus, coming back would open the chat again.
    field.current?.blur();
    navigation.navigate('chat_screen', EXPERT_CHAT);
  }

  return (
    <View style={WHITE_CARD}>
      <ImageBackground
        source={imageAssets.amaCardBg}
        resizeMode="repeat"
        imageStyle={[a.fullWidth, a.fullHeight]}
        style={[a.alignItemsCenter, a.pt36, a.pb20]}
      >
        <Image source={imageAssets.amaAdvisoryTeam} resizeMode="contain" style={styles.team} />
      </ImageBackground>
      <View style={a.pa16}>
        <KvSize16Weight520 isParagraph textAlign="center">
          Your direct line to our advisory team
        </KvSize16Weight520>
      </View>
      <View style={a.mb16}>
        <Marquee data={AMA_QUESTION_LIST} />
      </View>
      <KvDividerHorizontal dividerColor={baseColors.gray_200} />
      <View style={[a.flexRow, a.alignItemsEnd, a.gap12, a.pa12, a.pl16]}>
        <TextField
          ref={field}
          multiline
          aria-label="Your question"
          placeholder="Should I invest now or wait?..."
          value={question}
          editable={!isSubmitted}
          style={styles.field}
          onChangeText={setQuestion}
          onFocus={leadManagerToChat}
        />
        <KvIconButton
          testID="ama-icon-button"
          label="Send"
          icon={<Arrow />}
          borderRadius={a.br13}
          disabled={isSending || question.length < SHORTEST_QUESTION}
          onPress={() => submitQuestion()}
        />
      </View>
    </View>
  );
}

const NOTED = 'We have noted your question';
const NEXT = 'One of our experts will respond to you within 48 hrs';

function Noted() {
  useAnnouncement(`${NOTED}. ${NEXT}`);
  return (
    <View role="status" style={[WHITE_CARD, a.alignItemsCenter, a.gap8, a.pa24]}>
      <Image source={imageAssets.questionRegistered} resizeMode="contain" style={styles.noted} />
      <KvSize16Weight520 isParagraph textAlign="center">
        {NOTED}
      </KvSize16Weight520>
      <KvSize15Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
        {NEXT}
      </KvSize15Weight440>
    </View>
  );
}

const styles = StyleSheet.create({
  team: {width: 152, height: 40},
  field: {
    flex: 1,
    minHeight: 44,
    maxHeight: 132,
    lineHeight: 22,
    textAlignVertical: 'top',
    color: baseColors.gray_900,
  },
  noted: {width: 140, height: 110, marginBottom: 8},
});
