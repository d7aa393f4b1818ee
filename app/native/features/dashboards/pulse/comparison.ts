import {TypographyColors} from '#/components/primary/vantile/typography';
import {amountToString} from '#/domain/amounts';
import {START} from '#/features/portfolio/insights/insightConstants';
import {
  ACHIEVED_LC,
  EMERGENCY_FUND_CODE,
  INVEST_MORE_LC,
  LONG_TERM_FUND_CODE,
  MF_CONSTANTS,
  PEER_PLANS,
  PEER_VALUES,
  type PeerStatus,
  PLANS_CONSTANTS,
  RECOMMENDED_PLANS,
  SIP_CONSTANTS,
} from '../insights/peerConstants';

const COLORS = {
  [START]: TypographyColors.low_contrast,
  [ACHIEVED_LC]: TypographyColors.gain,
  [INVEST_MORE_LC]: TypographyColors.loss,
};

const NO_PEERS = {AUM: 0, SIP: {SIMILAR_USERS: 0, RECOMMENDED: 0}};

function statusOf(own: number, enough: number): PeerStatus {
  if (own === 0) return START;
  return own >= enough ? ACHIEVED_LC : INVEST_MORE_LC;
}

function cardOf(
  texts: typeof MF_CONSTANTS,
  status: PeerStatus,
  selfValue: number | string,
  similarUserValue: number | string | undefined,
) {
  const {primaryText: actionTitle, description: actionDescription, svg} = texts[status];
  return {
    title: texts.title,
    status,
    color: COLORS[status],
    selfValue,
    similarUserValue: similarUserValue ?? 'No data',
    // Without data about the peers, only the advice to start is given.
    hasVerdict: similarUserValue !== undefined || status === START,
    svg,
    actionTitle,
    actionDescription,
  };
}

export type Comparison = ReturnType<typeof cardOf>;

type Investor = {age: number; holdings: number; scheduled: number; planCount: number};

/** Compares an investor with others of the same age. `topUp` is the amount missing to reach the recommended SIP. */
export function compareWithPeers({age, holdings, scheduled, planCount}: Investor) {
  const peers = PEER_VALUES[age];
  const {AUM, SIP} = peers ?? NO_PEERS;
  // Young people's peers invest more than is recommended. Reaching the recommended amount is enough.
  const sipStatus = statusOf(scheduled, Math.min(SIP.SIMILAR_USERS, SIP.RECOMMENDED));
  const sips = cardOf(SIP_CONSTANTS, sipStatus, scheduled, peers?.SIP.SIMILAR_USERS);
  const topUp = Math.max(0, Math.ceil(SIP.RECOMMENDED - scheduled));
  const ownPlans = ['No Plans', '1 Plan'][planCount] ?? `${planCount} Plans`;
  return {
    funds: cardOf(MF_CONSTANTS, statusOf(holdings, AUM), holdings, peers?.AUM),
    sips: {...sips, actionDescription: sips.actionDescription.replace('6,000', amountToString(topUp))},
    plans: cardOf(PLANS_CONSTANTS, statusOf(planCount, RECOMMENDED_PLANS), ownPlans, `${PEER_PLANS} Plans`),
    topUp,
  };
}

const BASIC_PLANS: string[] = [LONG_TERM_FUND_CODE, EMERGENCY_FUND_CODE];

/** The codes of the plans to suggest to somebody with these plans. */
export function suggestedPlans(plans: readonly {code?: string | null}[]) {
  const lacking = BASIC_PLANS.filter(basic => !plans.some(({code}) => code === basic));
  return plans.length > 0 && lacking.length === BASIC_PLANS.length ? [LONG_TERM_FUND_CODE] : lacking;
}
