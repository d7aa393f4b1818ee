import {StyleSheet, View, type ViewStyle} from 'react-native';
import {MilestoneAchievedSvg} from '#/components/icons/MilestoneAchievedSvg';
import {MilestonePengingSvg} from '#/components/icons/MilestonePengingSvg';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {Dot} from '#/components/primary/vantile/Dot';
import {KvSize20Weight600} from '#/components/primary/vantile/typography';
import {shortAmount} from '#/domain/amounts';
import {MILESTONE_POINTS} from '#/features/portfolio/insights/insightConstants';
import {
  getbluePatchWidth,
  getCurrentMilestone,
  getHorizontalMargin,
  getNumberOfDots,
} from '#/features/portfolio/insights/insights';
import {MileStoneSvg} from './MileStoneSvg';

const MARKER = 16;
const BADGE = 38;

/** The line from the last milestone to the next. A new investor stands at the start of the line to the first crore. */
export function MilestoneTrack({wealth, isNew}: {wealth: number; isNew: boolean}) {
  const margin = getHorizontalMargin();
  const [from, to] = getCurrentMilestone(wealth, isNew).data;
  return (
    <View style={[a.gap8, a.mb16]}>
      <View
        style={[
          a.flexRowVerticalCenter,
          a.justifyContentSpaceBetween,
          {paddingHorizontal: margin - (BADGE - MARKER) / 2},
        ]}
      >
        <View style={styles.badge}>
          <MileStoneSvg item={from} wealthValue={wealth} />
        </View>
        <KvSize20Weight600>{isNew ? '₹ 0.00' : shortAmount(wealth)}</KvSize20Weight600>
        <View style={styles.badge}>
          <MileStoneSvg item={to} wealthValue={wealth} />
        </View>
      </View>
      <View aria-hidden style={styles.road}>
        <View style={[styles.patch, {width: getbluePatchWidth(wealth, isNew)}]} />
        {Array.from({length: getNumberOfDots()}, (_, place) => (
          <Dot key={place} size={4} color={baseColors.white} paddingHorizontal={10} />
        ))}
        <Marker lead={wealth - MILESTONE_POINTS[from]} style={{left: margin}} />
        <Marker lead={wealth - MILESTONE_POINTS[to]} style={{right: margin}} />
      </View>
    </View>
  );
}

/** `lead` is the difference between the wealth and this milestone. */
const Marker = ({lead, style}: {lead: number; style: ViewStyle}) => (
  <View style={[styles.marker, style]}>
    {lead > 0 && <MilestoneAchievedSvg />}
    {lead < 0 && <MilestonePengingSvg />}
  </View>
);

const styles = StyleSheet.create({
  badge: {width: BADGE, alignItems: 'center'},
  road: {height: 12, flexDirection: 'row', alignItems: 'center', backgroundColor: baseColors.gray_200},
  patch: {
    position: 'absolute',
    top: 0,
    left: 0,
    height: 12,
    borderTopRightRadius: 16,
    borderBottomRightRadius: 16,
    backgroundColor: baseColors.prussian_blue,
  },
  marker: {
    position: 'absolute',
    top: -2,
    width: MARKER,
    height: MARKER,
    borderRadius: MARKER / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: baseColors.white,
  },
});
