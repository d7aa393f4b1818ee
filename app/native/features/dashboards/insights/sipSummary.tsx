import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {
  KvSize12Weight400,
  KvSize14Weight440,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {getAdvisorySipDetails} from '#/features/advisory/advisoryTabSlice';
import {useFreshSipDetails} from '#/features/advisory/hooks/useFreshSipDetails';
import type {SipAdvisoryDetails} from '#/features/advisory/records';
import {useStoreData} from '#/features/portfolio/hooks';
import {
  HEALTHY,
  HEALTHY_SIP_TITLE,
  NO_SIP,
  NO_SIP_CTA_TEXT,
  NO_SIP_TITLE,
  UNHEALTHY,
  UNHEALTHY_CTA_TEXT,
} from '#/features/portfolio/insights/insightConstants';
import {determineSipHealth, getGraphData, getProgressText} from '#/features/portfolio/insights/insights';
import {useOnMount} from '#/state/hooks';
import {useAppDispatch} from '#/state/store';

export const SIP_FUND_CHECK = 'SIP fund check';

const NO_SIPS = {total_monthly_sip_amount: 0, monthly_sip_amount_in_bad_funds: 0, bad_fund_count: 0};

const LOOKS = {
  [UNHEALTHY]: {action: UNHEALTHY_CTA_TEXT, color: TypographyColors.loss},
  [HEALTHY]: {action: '', color: TypographyColors.gain},
  [NO_SIP]: {action: NO_SIP_CTA_TEXT, color: TypographyColors.light_grey},
};

/** What the card and the report show about the monthly SIPs. */
export function getSipSummary(sipDetails?: SipAdvisoryDetails | null) {
  const health = {...NO_SIPS, ...sipDetails?.sip_health};
  const {
    total_monthly_sip_amount: total,
    monthly_sip_amount_in_bad_funds: bad,
    bad_fund_count: count,
  } = health;
  const state = determineSipHealth(health);
  const {graphData, graphColors} = getGraphData(state, bad, total);
  const isHealthy = state === HEALTHY;
  return {
    ...LOOKS[state],
    state,
    total,
    amount: getProgressText(state, health),
    ring: {graphicData: graphData, graphicColor: graphColors},
    pill: (
      <View
        style={[styles.pill, {backgroundColor: isHealthy ? baseColors.light_green : baseColors.lightPink}]}
      >
        <KvSize12Weight400 color={isHealthy ? TypographyColors.gain : TypographyColors.loss}>
          {isHealthy ? HEALTHY : UNHEALTHY}
        </KvSize12Weight400>
      </View>
    ),
    line: {
      [HEALTHY]: HEALTHY_SIP_TITLE,
      [NO_SIP]: NO_SIP_TITLE,
      [UNHEALTHY]: (
        <>
          invested in
          <KvSize14Weight440 isParagraph color={TypographyColors.loss}>
            {` ${count} unhealthy ${count > 1 ? 'funds' : 'fund'}`}
          </KvSize14Weight440>
        </>
      ),
    }[state],
  };
}

/**
 * Loads the SIP details if a link has bypassed the advisory tab, which usually loads them. Without them,
 * running SIPs would look like none.
 */
export function useSipDetails() {
  const dispatch = useAppDispatch();
  const sipDetails = useStoreData('sipDetails');
  const [hasFailed, setHasFailed] = useState(false);
  async function load() {
    setHasFailed(false);
    setHasFailed(getAdvisorySipDetails.rejected.match(await dispatch(getAdvisorySipDetails())));
  }
  useOnMount(() => {
    if (sipDetails.isInitial) load();
  });
  useFreshSipDetails();
  return {sipDetails: sipDetails.isInitial ? undefined : sipDetails, hasFailed, load};
}

const styles = StyleSheet.create({pill: {paddingHorizontal: 8, paddingVertical: 5, borderRadius: 20}});
