import {useNavigation} from '@react-navigation/native';
import {ImageBackground, StyleSheet, View} from 'react-native';
import {Lock} from '#/components/icons/Lock';
import {VoiceRecommended} from '#/components/icons/VoiceRecommended';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {isUSCanadaUser} from '#/domain/members';
import {AssetAllocationCard} from '#/features/dashboards/components/AssetAllocationCard';
import {LockedCard} from '#/features/dashboards/components/LockedCard';
import {SipHealth} from '#/features/dashboards/insights/SipHealth';
import {useWealthData} from '#/features/portfolio/hooks';
import {useAppSelector} from '#/state/store';
import {useAdvisorySipDetails, useAreSipsUnknown} from '../hooks';
import {WidgetFrame, type WidgetProps} from '../parts/WidgetFrame';

/** One insight, and a link to all of them. A family without wealth is asked to import its investments. */
export function InsightsTagGroup(props: WidgetProps) {
  const isLocked = useWealthData().wealthState === 'zeroState';
  return (
    <WidgetFrame
      {...props}
      testID="advisory-insightgtag-group-spot"
      title={isLocked ? 'Your wealth insights' : 'Insight in focus'}
    >
      {isLocked ? <Locked /> : <InFocus />}
    </WidgetFrame>
  );
}

function InFocus() {
  const navigation = useNavigation();
  const sipDetails = useAdvisorySipDetails();
  const areSipsUnknown = useAreSipsUnknown();
  const hasOwnFunds = useWealthData().internalMF.current_value !== 0;
  const isAbroad = useAppSelector(({user}) => isUSCanadaUser(user.memberDetails?.id));
  return (
    <View style={a.gap16}>
      {!hasOwnFunds || isAbroad ? (
        <AssetAllocationCard allowRedirect />
      ) : (
        !areSipsUnknown && <SipHealth sipDetails={sipDetails} />
      )}
      {hasOwnFunds && (
        <KvButton
          variant="tertiaryWhite"
          testID="insights-see-all"
          onPress={() => navigation.navigate('insights_view_all')}
        >
          See all
        </KvButton>
      )}
    </View>
  );
}

function Locked() {
  const navigation = useNavigation();
  return (
    <LockedCard
      badge={<VoiceRecommended fill={baseColors.gradient_color_start} />}
      title="Discover insights into your wealth"
      description="Unlock tailored insights and take charge of your financial growth."
      button="Access wealth insights"
      onPress={() => navigation.navigate('add_mf')}
    >
      <ImageBackground
        source={imageAssets.zeroStateWealthInsightsBg}
        imageStyle={[a.fullWidth, a.fullHeight]}
        style={styles.picture}
      >
        <View style={[a.bgGray800, a.br100, a.pa12]}>
          <Lock width={24} height={24} />
        </View>
      </ImageBackground>
    </LockedCard>
  );
}

const styles = StyleSheet.create({picture: {height: 190, alignItems: 'center', justifyContent: 'center'}});
