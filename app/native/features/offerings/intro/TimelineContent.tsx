import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvTimeline} from '#/components/primary/vantile/timeline/KvTimeline';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import type {PlanStep} from '#/features/planner/content/intros';
import {Section, whiteCard} from './Section';

export const TimelineContent = ({heading, steps = []}: {heading: string; steps?: readonly PlanStep[]}) => (
  <Section heading={heading}>
    <View style={whiteCard}>
      <KvTimeline
        spaceBetweenContent={18}
        timelineContent={steps.map(({icon: Icon, title, description}) => ({
          icon: <Icon width={40} height={40} />,
          content: (
            <View style={a.gap4}>
              <KvSize16Weight520 isParagraph>{title}</KvSize16Weight520>
              <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
                {description}
              </KvSize15Weight440>
            </View>
          ),
        }))}
      />
    </View>
  </Section>
);
