import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {GreenTick} from '#/components/icons/GreenTick';
import {RedCross} from '#/components/icons/RedCross';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {
  KvSize14Weight440,
  KvSize14Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {openUrl} from '#/platform/links';
import {PricingPlanTypes} from '../constants';
import {advisoryEvents, setPricingVariantUserProperty} from '../events';

type Props = {
  tableData: readonly {benefit: string; regular: boolean; direct: boolean}[];
  defaultMaxRows?: number;
  /** If set, the button opens this link instead of showing the other rows. */
  viewAllBenefitsURL?: string;
  /** The label of the plan whose column is highlighted. */
  selectedPlan?: string;
  testID?: string;
  isRemoteConfigValue?: boolean;
  isAmplitudeEvent?: boolean;
};

const PLANS = ['regular', 'direct'] as const;

/** Compares what the two plans include. */
export function PricingTable({
  tableData,
  defaultMaxRows = 8,
  viewAllBenefitsURL = '',
  selectedPlan = '',
  testID,
  isRemoteConfigValue = false,
  isAmplitudeEvent = false,
}: Props) {
  const [isExpanded, setIsExpanded] = useState(false);
  if (!tableData.length) return null;
  const rows = isExpanded ? tableData : tableData.slice(0, defaultMaxRows);
  const shadeOf = (plan: (typeof PLANS)[number]) => PricingPlanTypes[plan] === selectedPlan && a.bgGray50;

  function viewAll() {
    if (!viewAllBenefitsURL) return setIsExpanded(true);
    openUrl(viewAllBenefitsURL);
    if (!isAmplitudeEvent) return;
    setPricingVariantUserProperty(isRemoteConfigValue);
    advisoryEvents.onClick.riaViewAllbenefitsClick();
  }

  return (
    <View testID={testID} style={[a.fullWidth, a.bgWhite, a.br12, a.overflowHidden]}>
      <View style={[a.flexRow, a.justifyContentEnd]}>
        {PLANS.map(plan => (
          <View key={plan} style={[styles.cell, styles.head, shadeOf(plan)]}>
            <KvSize14Weight520>{PricingPlanTypes[plan]}</KvSize14Weight520>
          </View>
        ))}
      </View>
      {rows.map(row => (
        <View key={row.benefit} style={a.flexRow}>
          <View style={[a.flexOne, a.justifyContentCenter, a.pl16, a.py4]}>
            <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
              {row.benefit}
            </KvSize14Weight440>
          </View>
          {PLANS.map(plan => (
            <View
              key={plan}
              role="img"
              aria-label={`${row[plan] ? 'In' : 'Not in'} the ${PricingPlanTypes[plan]} plan`}
              style={[styles.cell, shadeOf(plan)]}
            >
              {row[plan] ? <GreenTick /> : <RedCross />}
            </View>
          ))}
        </View>
      ))}
      {(viewAllBenefitsURL !== '' || rows.length < tableData.length) && (
        <View style={a.borderTopGray100}>
          <KvButton variant="tertiary" onPress={viewAll}>
            View all benefits
          </KvButton>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cell: {width: 90, minHeight: 36, alignItems: 'center', justifyContent: 'center'},
  head: {height: 46, borderBottomWidth: 1, borderBottomColor: baseColors.gray_100},
});
