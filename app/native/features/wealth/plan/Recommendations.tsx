import {ScrollView, StyleSheet, View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {VoiceRecommended} from '#/components/icons/VoiceRecommended';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {
  KvSize14Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {Skeleton} from '#/components/Skeleton';
import {amountWithComma} from '#/domain/amounts';
import {useInvestEntry} from '#/features/offerings/hooks/useInvest';
import {planEvents} from '#/features/offerings/planEvents';
import {useColumnSize} from '#/platform/column';
import {type Advice, adviceParams, type GoalStatus, hasEnded, isOnTrack} from './goal';
import type {PlanWealth} from './usePlanWealth';

/** What would help to reach a goal: a higher SIP and, for a child's new plan, a first investment. */
export function Recommendations({wealth}: {wealth: PlanWealth}) {
  const {status, isLoading, loadStatusAgain} = wealth;
  if (status) return <Cards wealth={wealth} status={status} />;
  if (!isLoading) return <FailedLoad what="the status of this goal" onRetry={loadStatusAgain} />;
  return (
    <View testID="recommendation-skeleton" style={atomicStyles.gap8}>
      <Skeleton height={20} width="60%" />
      <Skeleton height={60} />
    </View>
  );
}

function Cards({
  wealth: {plan, codes, value, shortfall, isFresh},
  status,
}: {
  wealth: PlanWealth;
  status: GoalStatus;
}) {
  const invest = useInvestEntry();
  const {width} = useColumnSize();
  if (hasEnded(status)) return null;

  function navigateToSelectUser(advice: Advice) {
    planEvents.onClick.actionRequiredClickEvents(plan?.template_code, plan?.template?.name, advice);
    invest(adviceParams(codes, advice, status, shortfall));
  }

  const isOffTrack = !isOnTrack(status);
  const hasSip = isOffTrack && !!shortfall;
  const sip = amountWithComma(shortfall, {withSymbol: true});
  const cardWidth = hasSip && isFresh ? width * 0.79 : undefined;
  const cards = (
    <>
      {hasSip && (
        <AdviceCard
          title={value ? 'Get back on track with a SIP' : 'Start investing now'}
          text={
            value
              ? `Start a new SIP of ${sip} today, to bring your goal back on track.`
              : `Start a SIP of ${sip} today, to get to your goal on time.`
          }
          width={cardWidth}
          onPress={() => navigateToSelectUser('SIP')}
          hasChevron
          isUrgent
        />
      )}
      {isFresh && (
        <AdviceCard
          title="Get started with a lump sum"
          text="₹ 1 Lakh one time investment can get you ahead on your goal."
          width={cardWidth}
          onPress={() => navigateToSelectUser('OTI')}
          hasChevron={isOffTrack}
        />
      )}
    </>
  );
  if (!cardWidth) return cards;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.row}
    >
      {cards}
    </ScrollView>
  );
}

type CardProps = {
  title: string;
  text: string;
  width?: number;
  hasChevron: boolean;
  isUrgent?: boolean;
  onPress: () => void;
};

function AdviceCard({title, text, width, hasChevron, isUrgent = false, onPress}: CardProps) {
  const ink = isUrgent ? baseColors.white : TypographyColors.base;
  const backgroundColor = isUrgent ? baseColors.orange_600 : baseColors.gray_50;
  return (
    <KvPressable role="button" style={[styles.card, {width, backgroundColor}]} onPress={onPress}>
      <View style={[atomicStyles.flexOne, atomicStyles.gap8]}>
        <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.gap8]}>
          <VoiceRecommended width={16} height={16} fill={isUrgent ? ink : baseColors.orange_600} />
          <View style={atomicStyles.flexShrinkOne}>
            <KvSize15Weight520 isParagraph color={ink}>
              {title}
            </KvSize15Weight520>
          </View>
        </View>
        <KvSize14Weight440 isParagraph color={ink}>
          {text}
        </KvSize14Weight440>
      </View>
      {hasChevron && <ChevronRight fill={ink} />}
    </KvPressable>
  );
}

const styles = StyleSheet.create({
  strip: {flexGrow: 0, marginHorizontal: -20},
  row: {gap: 12, paddingHorizontal: 20},
  card: {flexDirection: 'row', alignItems: 'center', gap: 8, padding: 16, borderRadius: 14},
});
