import {View} from 'react-native';
import {CrownIcon} from '#/components/icons/CrownIcon';
import {ErrorSolid} from '#/components/icons/ErrorSolid';
import {Lightning} from '#/components/icons/Lightning';
import {RecommendedStar} from '#/components/icons/RecommendedStar';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvSize15Weight440} from '#/components/primary/vantile/typography';
import {RECURRING} from '#/domain/investConstants';
import {InsightEvents} from '#/features/dashboards/events';
import {useAdvisoryInvest, useAdvisorySipDetails, useAreSipsUnknown, useScheduledInvestments} from '../hooks';
import {AlertTagGradient} from '../parts/AlertTagGradient';
import {ProgressBar} from '../parts/ProgressBar';
import {WHITE_CARD, WidgetFrame, type WidgetProps} from '../parts/WidgetFrame';

const COLOURS = [
  baseColors.gray_100,
  baseColors.graph_gain_gradient_color_start,
  baseColors.graph_gain_gradient_color_start,
] as const;

/** How many months in a row the investor has invested, compared with their own longest streak and that of all customers. */
export function SipStreak(props: WidgetProps) {
  const {streak_info, isInitial} = useAdvisorySipDetails();
  const {totalInvestmentValue} = useScheduledInvestments();
  if (useAreSipsUnknown()) return null;

  const current = Number(streak_info?.current_sip_streak) || 0;
  return (
    <WidgetFrame {...props} testID="advisory-sip-streak-spot" title="Monthly Investment Streak">
      <View style={[WHITE_CARD, a.px20, a.pb20]}>
        <AlertTagGradient
          alertIcon={current ? <Lightning /> : <ErrorSolid />}
          alertText={current ? `Your current investment streak is ${current}` : 'No active investment streak'}
          borderColor={baseColors.white}
          backgroundColor={baseColors.gray_50}
        />
        {!isInitial && (
          <ProgressBar
            gradientColor={COLOURS}
            firstToolTipIcon={<CrownIcon fill={baseColors.red_600} />}
            firstToolTipTitle="Your"
            firstToolTipDescription="longest streak"
            firstToolTipPosition={Number(streak_info?.longest_sip_streak) || 0}
            secondToolTipIcon={<CrownIcon fill={baseColors.green_600} />}
            secondToolTipTitle="Longest streak"
            secondToolTipDescription="at kovantra"
            secondToolTipPosition={Number(streak_info?.longest_sip_streak_kv) || 0}
          />
        )}
        {totalInvestmentValue <= 0 && <Restart />}
      </View>
    </WidgetFrame>
  );
}

function Restart() {
  const {startSipRoute} = useAdvisoryInvest();
  function restart() {
    InsightEvents.onClick.startInvesting('SIP Streak');
    InsightEvents.onClick.ctaClick('Start SIP');
    startSipRoute({instructionType: RECURRING});
  }
  return (
    <View style={[a.bgGray50, a.br14, a.mt24, a.pa16, a.gap16]}>
      <View style={[a.flexRow, a.gap8]}>
        <RecommendedStar />
        <View style={a.flexOne}>
          <KvSize15Weight440 isParagraph>
            Restart your SIP today and get ahead of 95% of investors in 6 months.
          </KvSize15Weight440>
        </View>
      </View>
      <KvButton testID="start-your-sip" onPress={restart}>
        Restart your SIP
      </KvButton>
    </View>
  );
}
