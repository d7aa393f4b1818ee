import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {VoiceRecommended} from '#/components/icons/VoiceRecommended';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {
  KvSize14Weight440,
  KvSize16Weight520,
  KvSize18Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {roundToNearestHundred, shortAmount} from '#/domain/amounts';
import {ONETIME, RECURRING} from '#/domain/investConstants';
import {useWealthData} from '#/features/portfolio/hooks';
import {
  DORMANT_USER,
  ENGAGED_USER,
  INVEST_LUMPSUM,
  REACH_YOUR_MILESTONE_FASTER,
} from '#/features/portfolio/insights/insightConstants';
import {getMilestoneGap} from '#/features/portfolio/insights/insights';
import {useAdvisoryInvest, useAdvisorySipDetails} from '../hooks';

type Offer = {amount: number; shown: string; description: string};

const USUAL_SIP = 25_000;

const FIRST_CRORE = {
  title: 'Get to your first Crore with a SIP of',
  one: {amount: 10_000, shown: '₹ 10,000', description: '15 years'},
  two: {amount: 26_000, shown: '₹ 26,000', description: '10 years'},
};

const offerOf = (amount: number, description: string): Offer => ({
  amount,
  shown: shortAmount(amount),
  description,
});

type Props = {userPersona: string; isShrinked?: boolean; isCloseToMilestone?: boolean};

/** Suggests amounts that bring the next milestone nearer: two, or with `isShrinked` only one. */
export function ZeroStateNudge({userPersona, isShrinked = false, isCloseToMilestone = false}: Props) {
  const {startSipRoute} = useAdvisoryInvest();
  const lastSip = Number(useAdvisorySipDetails().last_sip_amount) || USUAL_SIP;
  const gap = getMilestoneGap(useWealthData().wealth.current_value);

  const sip = offerOf(lastSip, userPersona === DORMANT_USER ? 'Resume last SIP' : 'Recommended SIP');
  const lumpsum = offerOf(gap, INVEST_LUMPSUM);
  const isToday = userPersona === ENGAGED_USER && isShrinked && isCloseToMilestone;
  const {title, one, two} =
    userPersona === DORMANT_USER || userPersona === ENGAGED_USER
      ? {title: isToday ? 'Reach your milestone today' : REACH_YOUR_MILESTONE_FASTER, one: sip, two: lumpsum}
      : FIRST_CRORE;

  const start = ({amount, description}: Offer) =>
    startSipRoute(
      description === INVEST_LUMPSUM
        ? {instructionType: ONETIME, amount: roundToNearestHundred(amount)}
        : {instructionType: RECURRING, amount},
    );

  return (
    <View style={[a.pa12, a.gap12]}>
      <View style={[a.flexRowVerticalCenter, a.gap8, a.px4]}>
        <VoiceRecommended fill={baseColors.gradient_color_start} />
        <View style={a.flexOne}>
          <KvSize16Weight520 isParagraph>{title}</KvSize16Weight520>
        </View>
      </View>
      {isShrinked ? (
        <OfferBar offer={isToday ? lumpsum : sip} onPress={start} />
      ) : (
        <View style={[a.flexRow, a.gap12]}>
          <OfferCard offer={two} onPress={start} />
          <OfferCard isOrange offer={one} onPress={start} />
        </View>
      )}
    </View>
  );
}

type OfferProps = {offer: Offer; onPress: (offer: Offer) => void};

function OfferCard({offer, isOrange, onPress}: OfferProps & {isOrange?: boolean}) {
  const color = isOrange ? baseColors.white : baseColors.black;
  return (
    <KvPressable
      role="button"
      style={[a.flexOne, a.br14, a.pa12, a.gap6, isOrange ? a.bgOrange600 : a.bgGray50]}
      onPress={() => onPress(offer)}
    >
      <View style={[a.flexRowVerticalCenter, a.justifyContentSpaceBetween]}>
        <KvSize18Weight600 color={color}>{offer.shown}</KvSize18Weight600>
        <ChevronRight fill={color} />
      </View>
      <KvSize14Weight440 isParagraph color={isOrange ? color : TypographyColors.weak}>
        {offer.description}
      </KvSize14Weight440>
    </KvPressable>
  );
}

const OfferBar = ({offer, onPress}: OfferProps) => (
  <KvPressable
    role="button"
    style={[a.flexRowVerticalCenter, a.gap4, a.bgOrange600, a.br14, a.pa16]}
    onPress={() => onPress(offer)}
  >
    <View style={a.flexOne}>
      <KvSize18Weight600 color={baseColors.white}>{offer.shown}</KvSize18Weight600>
    </View>
    <KvSize14Weight440 color={baseColors.white}>{offer.description}</KvSize14Weight440>
    <ChevronRight fill={baseColors.white} />
  </KvPressable>
);
