import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {KvTimeline} from '#/components/primary/vantile/timeline/KvTimeline';
import {
  KvSize15Weight440,
  KvSize18Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {POINT_FIVE} from '#/features/planner/goalConstants';

type Step = {icon: ReactNode; amount: number | undefined; text: string};

/** Three steps: the goal, what exists already, and what is still needed. */
export const AmountSteps = ({steps}: {steps: Step[]}) => (
  <KvTimeline
    borderWidth={POINT_FIVE}
    spaceBetweenContent={20}
    timelineContent={steps.map(({icon, amount, text}) => ({
      icon,
      content: (
        <View style={a.gap4}>
          <KvSize18Weight600>
            <SAmount isHumanizedAmount>{amount}</SAmount>
          </KvSize18Weight600>
          <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
            {text}
          </KvSize15Weight440>
        </View>
      ),
    }))}
  />
);
