import {useState} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {UnderlineScrambled} from '#/components/icons/UnderlineScrambled';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize14Weight520,
  KvSize15Weight520,
  KvSize16Weight440,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {InsightEvents} from '#/features/dashboards/events';
import {openUrl} from '#/platform/links';
import {REPORT_CARD_2025_URL} from '#/services/config';
import {KOVANTRA_BENEFITS} from '../../benefits';
import {KovantraBenefitsList} from '../../components/KovantraBenefitsList';
import {WHITE_CARD, WidgetFrame, type WidgetProps} from '../parts/WidgetFrame';

/** The service's results so far. A button opens further benefits. */
export function KovantraBenefits(props: WidgetProps) {
  const [isOpen, setIsOpen] = useState(false);
  function openReportCard() {
    InsightEvents.onClick.cardClick('Benefits');
    openUrl(REPORT_CARD_2025_URL).catch(() => {});
  }
  function showAll() {
    InsightEvents.onClick.viewAllBenefits();
    setIsOpen(true);
  }
  return (
    <WidgetFrame {...props} testID="advisory-kovantra-benefits-spot" title="23 reasons to choose Kovantra">
      <View style={[WHITE_CARD, a.pa16, a.mb16]}>
        <View style={styles.picture}>
          <Image source={imageAssets.personalisePlans} style={[a.fullWidth, a.fullHeight]} />
        </View>
        <View style={styles.claim}>
          <KvSize16Weight440 isParagraph color={TypographyColors.weak}>
            <KvSize15Weight520 isParagraph>{'10 out of 14 '}</KvSize15Weight520>times Kovantra outperformed
            the market
          </KvSize16Weight440>
          <UnderlineScrambled />
        </View>
        <KvPressable
          role="link"
          testID="report-card-advisory"
          hitSlop={12}
          style={[a.flexRowVerticalCenter, a.alignSelfStart, a.gap4, a.mt24]}
          onPress={openReportCard}
        >
          <View style={styles.underlined}>
            <KvSize14Weight520 isParagraph>View FY’25 report card</KvSize14Weight520>
          </View>
          <ChevronRight />
        </KvPressable>
      </View>
      <KvButton variant="tertiaryWhite" testID="benefits-see-all" onPress={showAll}>
        See 22 more reasons
      </KvButton>
      <KvBottomSheet hideIndicator open={isOpen} onDismiss={() => setIsOpen(false)} label="Kovantra Benefits">
        <View accessible role="heading" style={[a.px20, a.pb20]}>
          <KvSize15Weight520 textAlign="center">Kovantra Benefits</KvSize15Weight520>
        </View>
        <View style={a.px12}>
          <KovantraBenefitsList kovantraBenefits={KOVANTRA_BENEFITS} />
        </View>
      </KvBottomSheet>
    </WidgetFrame>
  );
}

const styles = StyleSheet.create({
  claim: {width: '60%', gap: 2},
  underlined: {borderBottomWidth: 1, borderBottomColor: baseColors.black},
  picture: {position: 'absolute', right: 0, bottom: 0, width: '33%', aspectRatio: 1.3},
});
