import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useOnMount} from '#/state/hooks';
import {riskProfileEvents} from '../survey/riskProfileEvents';
import {calculateGridIndex, type RiskScore} from '../survey/survey';
import {RiskProfileGrid} from './RiskProfileGrid';

/** The profile that came of the answers, before the investor agrees to it. */
export function RiskProfileResultPreview({score = {}}: {score?: RiskScore}) {
  useOnMount(() => riskProfileEvents.onLoad.riskProfileConsentPvEvents(score));
  return (
    <View style={[atomicStyles.px20, atomicStyles.gap12]}>
      <View accessible role="heading">
        <KvSize20Weight600>Your Risk Profile</KvSize20Weight600>
      </View>
      <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
        Based on the inputs that you gave, we have your risk ability and risk willingness.
      </KvSize15Weight440>
      <View style={atomicStyles.alignItemsCenter}>
        <RiskProfileGrid gridIndex={calculateGridIndex(score)} isDarkTheme />
      </View>
      <KvSize14Weight440 color={TypographyColors.low_contrast} isParagraph>
        By continuing, you agree to get risk profile suggestion from Kovantra.
      </KvSize14Weight440>
    </View>
  );
}
