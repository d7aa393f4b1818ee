import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize14Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import type {PlanStep} from '#/features/planner/content/intros';
import {Section, whiteCard} from './Section';

type Props = {whySeparatePlanData?: {title: string; data: readonly PlanStep[]}};

/** Advantages on cards, two to a row. */
export const WhySeparatePlan = ({whySeparatePlanData: content}: Props) =>
  content && (
    <Section heading={content.title} isSmall>
      <View style={[a.flexRow, a.flexWrap, a.justifyContentSpaceBetween, {rowGap: 16}]}>
        {content.data.map(({icon: Icon, title, description}) => (
          <View key={title} style={[whiteCard, a.gap8, {width: '48%'}]}>
            <Icon width={40} height={40} />
            <KvSize16Weight520 isParagraph>{title}</KvSize16Weight520>
            <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
              {description}
            </KvSize14Weight440>
          </View>
        ))}
      </View>
    </Section>
  );
