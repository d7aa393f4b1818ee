import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {screen} from '#/components/screen';
import {shortAmount} from '#/domain/amounts';
import {useWealthData} from '#/features/portfolio/hooks';
import {DORMANT_USER, ENGAGED_USER, NEW_USER} from '#/features/portfolio/insights/insightConstants';
import {getMilestoneGap} from '#/features/portfolio/insights/insights';
import {nextMilestone} from '../figures';
import {useAdvisorySipDetails, useAreSipsUnknown, useUserPersona} from '../hooks';
import {MilestoneTrack} from '../parts/MilestoneTrack';
import {WHITE_CARD, WidgetFrame, type WidgetProps} from '../parts/WidgetFrame';
import {ZeroStateNudge} from '../parts/ZeroStateNudge';
import {useNextMilestone} from '../useNextMilestone';

// Loaded only when needed, because it brings the animation library, which the tab doesn't use otherwise.
const Confetti = screen<object>(() =>
  import('#/components/primary/vantile/sheets/ConfettiAnimation').then(m => m.ConfettiAnimation),
);

/** In rupees. A milestone this near can be reached with a single investment. */
const CLOSE = 50_000;

/** Shows the family's wealth between two milestones, and suggests how to reach the next. */
export function MilestoneWidget(props: WidgetProps) {
  const wealth = useWealthData().wealth.current_value;
  const persona = useUserPersona();
  const isCelebrating = useNextMilestone();
  if (!nextMilestone(wealth)) return null;
  return (
    <WidgetFrame {...props} testID="advisory-milestone-widget-spot" title="My wealth journey">
      <View style={[WHITE_CARD, a.pt16]}>
        <MilestoneTrack wealth={wealth} isNew={persona === NEW_USER} />
        <PersonaNudge persona={persona} gap={getMilestoneGap(wealth)} />
        {isCelebrating && <Confetti />}
      </View>
    </WidgetFrame>
  );
}

function PersonaNudge({persona, gap}: {persona: string; gap: number}) {
  const {sip_health} = useAdvisorySipDetails();
  const areSipsUnknown = useAreSipsUnknown();
  const isClose = gap <= CLOSE;
  if (persona === NEW_USER) return <ZeroStateNudge userPersona={persona} />;
  // Without their SIP details the usual amount would be shown as their last SIP.
  if (persona === DORMANT_USER && areSipsUnknown) return null;
  if (persona === DORMANT_USER)
    return <ZeroStateNudge userPersona={persona} isShrinked={!isClose} isCloseToMilestone={isClose} />;
  if (persona !== ENGAGED_USER) return null;
  if (isClose || !sip_health)
    return <ZeroStateNudge userPersona={persona} isShrinked isCloseToMilestone={isClose} />;
  return (
    <View style={[a.bgOldLaceOrange, a.br16, a.pa12, a.ma12, a.mt8, a.gap4]}>
      <KvSize16Weight520
        isParagraph
        textAlign="center"
      >{`🎊 ${shortAmount(gap)} for your next milestone!`}</KvSize16Weight520>
      <KvSize15Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
        Staying disciplined will get you there on time
      </KvSize15Weight440>
    </View>
  );
}
