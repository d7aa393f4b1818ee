import {type RefObject, useRef, useState} from 'react';
import {Image, View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {type ButtonAction, KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';
import {
  KvSize15Weight440,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useStepBack} from '#/components/useStepBack';
import {type AllocationStrategy, SELECT_GROWTH_STRATEGY} from '#/domain/allocation';
import {CURRENT_VS_TARGET_COPY, isCustomAllocation} from '#/features/offerings/strategies/allocation';
import {assetAllocationActions} from '#/features/offerings/strategies/assetAllocationSlice';
import {BenchmarkGraph} from '#/features/offerings/strategies/BenchmarkGraph';
import {GreyList} from '#/features/offerings/strategies/GreyList';
import {Remark, StrategyCard} from '#/features/offerings/strategies/StrategyCard';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {riskScore} from '../riskProfile';
import {CurrentTargetAllocation} from './CurrentTargetAllocation';
import {FigurePair} from './FigurePair';
import {getStrategyIllustrations, growthOf, targetRows} from './strategy';
import {TargetAllocation} from './TargetAllocation';

type Props = {
  strategy: AllocationStrategy;
  /** The plan's code. */
  fundType: string;
  confirmStrategy: (strategy: AllocationStrategy) => void;
  onKnowMore: () => void;
  onReassess: () => void;
};

/** One strategy in full: in summary as the investor's own, or in detail as one of the list. */
export function BriefAssetAllocation({strategy, fundType, confirmStrategy, onKnowMore, onReassess}: Props) {
  const dispatch = useAppDispatch();
  const isDetailedView = useAppSelector(state => state.assetAllocation.isDetailedView);
  const hasBenchmark = useAppSelector(
    state => Object.keys(state.assetAllocation.inflationBenchmarkGraphData).length > 0,
  );
  const score = useAppSelector(riskScore);
  const [isInfoOpen, setInfoOpen] = useState(false);
  const head = useRef<View>(null);
  const showList = () =>
    void dispatch(assetAllocationActions.changeAssetAllocationWizardStep(SELECT_GROWTH_STRATEGY));
  useStepBack({onBack: showList});

  const rows = targetRows(strategy);
  const confirm = () => confirmStrategy(strategy);
  const buttons: ButtonAction[] = isDetailedView
    ? [
        {
          label: 'View other strategies',
          testID: 'button-view-other-strategies',
          variant: 'tertiary',
          onPress: showList,
        },
        {label: 'Confirm and Invest', testID: 'button-confirm-target-allocation', onPress: confirm},
      ]
    : [
        {label: 'Confirm & Continue', testID: 'button-confirm-and-continue', onPress: confirm},
        {
          label: 'Reassess risk profile',
          testID: 'button-reassess-risk-profile',
          variant: 'tertiary',
          onPress: onReassess,
        },
      ];

  return (
    <AppLayout
      hideScreenTitle
      noHeaderMargin
      title={strategy.name ?? ''}
      titleContainerRef={head}
      titleContainerOffsetFromBottom={32}
      headerTransparent={false}
      headerBackgroundColor={baseColors.white}
      contentContainerStyle={atomicStyles.gap16}
      footerSection={<KvFooterButton alignment="column" buttonActions={buttons} />}
    >
      <Hero strategy={strategy} nameRef={head} />
      {score && (
        <StrategyCard
          testID="label-why-is-this-strategy-recommended-for-me"
          title={`Why is this strategy${strategy.recommended ? ' ' : ' not '}recommended?`}
          link={{label: 'Know More', onPress: onKnowMore}}
        >
          <Remark>
            Our recommendation is based on your risk profile, which assesses your ability and willingness to
            take risk.
          </Remark>
          <FigurePair
            figures={[
              {value: score.ability || '-', name: 'Risk Ability', color: TypographyColors.orange},
              {value: score.willingness || '-', name: 'Risk Willingness', color: TypographyColors.orange},
            ]}
          />
        </StrategyCard>
      )}
      <View testID="label-target-allocation">
        <TargetAllocation groupedTargetAllocation={rows} setIsAssetAllocationInfoModalOpen={setInfoOpen} />
      </View>
      {isDetailedView && hasBenchmark && !isCustomAllocation(strategy) && (
        <View testID="label-performance-vs-inflation">
          <BenchmarkGraph />
        </View>
      )}
      <StrategyCard testID="current-target-allocation" title="Current Vs Target Allocation">
        <Remark>{CURRENT_VS_TARGET_COPY}</Remark>
        <CurrentTargetAllocation groupedTargetAllocation={rows} offeringCode={fundType} />
      </StrategyCard>
      <KvBottomSheet
        open={isInfoOpen}
        onDismiss={() => setInfoOpen(false)}
        testID="bottomsheet-why-allocation-is-important"
      >
        <View style={atomicStyles.px12}>
          <SheetTitle title="Why allocation is important?">
            Asset Allocation is the act of allocating portions of an investment portfolio to multiple asset
            classes. This defines your investment journey, your experience and your final investment outcome.
          </SheetTitle>
          <View style={atomicStyles.px8}>
            <Remark>
              If you don't get the asset class right, you might as well not make a financial plan. The choice
              of asset class makes the biggest difference compared to anything else. Just observe the data
              below.
            </Remark>
          </View>
        </View>
      </KvBottomSheet>
    </AppLayout>
  );
}

function Hero({strategy, nameRef}: {strategy: AllocationStrategy; nameRef: RefObject<View | null>}) {
  const picture = getStrategyIllustrations(strategy.code);
  const isCustom = isCustomAllocation(strategy);
  return (
    <View style={[atomicStyles.edgeToEdge, atomicStyles.bgWhite]}>
      {!!picture && (
        <Image source={picture} resizeMode="cover" style={[atomicStyles.fullWidth, {height: 165}]} />
      )}
      <View style={[atomicStyles.pa20, atomicStyles.gap12]}>
        <View ref={nameRef} style={atomicStyles.gap8}>
          {strategy.recommended && (
            <View testID="label-recommended-growth-strategy">
              <KvSize15Weight440 color={TypographyColors.weak}>Recommended growth strategy</KvSize15Weight440>
            </View>
          )}
          <View accessible role="heading">
            <KvSize25Weight600 isParagraph>{strategy.name}</KvSize25Weight600>
          </View>
        </View>
        <Remark>{strategy.meta?.blurb}</Remark>
        <GreyList
          rows={[
            {name: 'Price Fluctuation', value: (!isCustom && strategy.meta?.volatility) || '-'},
            {
              name: 'Historical 10Y Growth',
              value: isCustom ? '-' : `${growthOf(strategy)} %`,
              valueColor: TypographyColors.gain,
            },
          ]}
        />
      </View>
    </View>
  );
}
