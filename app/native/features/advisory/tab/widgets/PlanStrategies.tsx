import {useIsFocused, useNavigation} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {PagedCarousel} from '#/components/primary/vantile/layout/PagedCarousel';
import {KvSize16Weight520} from '#/components/primary/vantile/typography';
import {
  AGGRESSIVE,
  type AllocationStrategy,
  ASSET_ALLOCATION,
  BALANCED,
  BRIEF_ASSET_ALLOCATION,
  GROWTH,
  MINIMUM,
  SAFE,
} from '#/domain/allocation';
import {INVEST_FLOWS} from '#/domain/investConstants';
import {ALA_CARTE} from '#/domain/offeringConstants';
import {InsightEvents} from '#/features/dashboards/events';
import {
  assetAllocationActions,
  getAssetAllocation,
} from '#/features/offerings/strategies/assetAllocationSlice';
import {StrategyIcon} from '#/features/offerings/strategies/StrategyIcon';
import {useColumnSize} from '#/platform/column';
import {VectorPicture} from '#/platform/vectorPicture';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {StrategyGraph} from '../parts/StrategyGraph';
import {WHITE_CARD, WidgetFrame, type WidgetProps} from '../parts/WidgetFrame';

const WITH_OWN_ICON: string[] = [GROWTH, BALANCED, SAFE, MINIMUM];

/** The long-term plan's growth strategies, to swipe through. */
export function PlanStrategies(props: WidgetProps) {
  const navigation = useNavigation();
  const {width} = useColumnSize();
  const strategies = useLongTermStrategies();
  const [active, setActive] = useState<string>(GROWTH);

  function open({code, name}: AllocationStrategy) {
    InsightEvents.onClick.startInvesting('Growth Strategy', name);
    navigation.navigate('asset_allocation_activation', {
      step: BRIEF_ASSET_ALLOCATION,
      offeringCode: ALA_CARTE,
      offeringTemplate: ALA_CARTE,
      flow: ASSET_ALLOCATION,
      strategy: code,
      from: INVEST_FLOWS.ADVISORY_INVEST,
    });
  }

  return (
    <WidgetFrame
      {...props}
      testID="advisory-plan-strategies-spot"
      title="Invest in strategies managed by experts"
      aside={<Image source={imageAssets.advisoryAvatars} resizeMode="contain" style={styles.advisers} />}
    >
      <View style={[WHITE_CARD, a.py16, a.pl16]}>
        <View style={[a.mr16, a.mb20]}>
          <StrategyGraph active={active} />
        </View>
        <PagedCarousel
          hasScrollView
          data={strategies}
          firstItem={Math.max(
            strategies.findIndex(({code}) => code === active),
            0,
          )}
          itemWidthValue={width * 0.6}
          customSliderWidth={width * 0.905}
          inactiveSlideScale={1}
          inactiveSlideOpacity={1}
          onSnapToItem={place => setActive(strategies[place]?.code ?? '')}
          renderItem={({item}) => <Slide strategy={item} width={width * 0.6} onPress={() => open(item)} />}
        />
      </View>
    </WidgetFrame>
  );
}

/**
 * The store's list is shared with the invest screens, which may have loaded another plan's. So it is reloaded
 * only while the tab is in front.
 */
function useLongTermStrategies() {
  const dispatch = useAppDispatch();
  const strategies = useAppSelector(state => state.assetAllocation.assetAllocationStrategies);
  const isWanted = useIsFocused() && !strategies.some(one => one.offering_template_code === ALA_CARTE);
  useEffect(() => {
    if (!isWanted) return;
    dispatch(assetAllocationActions.invalidate());
    dispatch(getAssetAllocation({offeringTemplate: ALA_CARTE}));
  }, [dispatch, isWanted]);
  return strategies;
}

function Slide({
  strategy,
  width,
  onPress,
}: {
  strategy: AllocationStrategy;
  width: number;
  onPress: () => void;
}) {
  const {code, name, meta} = strategy;
  const picture = meta?.growth_volatility_image;
  return (
    <KvPressable
      role="button"
      testID="startegy-go-to-invest"
      style={[a.bgGray50, a.cardRadius, a.overflowHidden]}
      onPress={onPress}
    >
      <View style={[a.flexRowVerticalCenter, a.gap8, a.pa16]}>
        <StrategyIcon code={WITH_OWN_ICON.includes(code) ? code : AGGRESSIVE} width={16} height={16} />
        <View style={a.flexOne}>
          <KvSize16Weight520>{name?.replace('growth', '')}</KvSize16Weight520>
        </View>
        <ChevronRight />
      </View>
      {!!picture && <VectorPicture uri={picture} size={width} height={width * 0.3} />}
    </KvPressable>
  );
}

const styles = StyleSheet.create({advisers: {width: 73, height: 46}});
