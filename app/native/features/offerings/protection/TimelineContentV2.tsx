import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {Card} from '#/components/primary/vantile/cards/Card';
import {KvTimeline} from '#/components/primary/vantile/timeline/KvTimeline';
import {
  KvSize12Weight400,
  KvSize14Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import type {PlanStep} from '#/features/planner/content/intros';
import {useColumnSize} from '#/platform/column';
import {investJourneyEvents} from '#/services/analytics/investEvents';
import {Section} from '../intro/Section';

type Props = {
  heading: string;
  borderWidth: number;
  planDescriptions?: readonly PlanStep[];
  onCardPress: (step: number) => void;
};

/** Numbered steps, each a card that tells more. */
export function TimelineContentV2({heading, borderWidth, planDescriptions = [], onCardPress}: Props) {
  const {width} = useColumnSize();
  function press(place: number) {
    investJourneyEvents.onLoad.suggestedAmountEvents({
      explainer_context: planDescriptions[place]?.event_description,
    });
    onCardPress(place);
  }
  return (
    <Section heading={heading}>
      <KvTimeline
        spaceBetweenContent={18}
        borderWidth={borderWidth}
        timelineContent={planDescriptions.map(({icon: Icon, title, description}, place) => ({
          icon: (
            <View style={[a.bgBrightGrey, a.br12, a.pa10]}>
              <Icon width={24} height={24} />
            </View>
          ),
          content: (
            <Card isActionable id={place} onPress={press} style={{width: width - 85}}>
              <View style={[a.gap6, a.pr8]}>
                <KvSize12Weight400
                  color={TypographyColors.lightPastelPurple}
                >{`STEP ${place + 1}`}</KvSize12Weight400>
                <KvSize16Weight520 isParagraph>{title}</KvSize16Weight520>
                <KvSize14Weight440 isParagraph color={TypographyColors.low_contrast}>
                  {description}
                </KvSize14Weight440>
              </View>
            </Card>
          ),
        }))}
      />
    </Section>
  );
}
