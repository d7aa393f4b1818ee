import {type ReactNode, useRef, useState} from 'react';
import {Image, type ScrollView, View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {VoiceRecommended} from '#/components/icons/VoiceRecommended';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {FieldHeading} from '#/components/primary/vantile/inputs/FieldHeading';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {Divider} from '#/components/primary/vantile/layout/Divider';
import {
  KvSize12Weight400,
  KvSize14Weight440,
  KvSize15Weight520,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useStepBack} from '#/components/useStepBack';
import {
  type AllocationStrategy,
  BRIEF_ASSET_ALLOCATION,
  CUSTOM,
  CUSTOM_ALLOCATION,
} from '#/domain/allocation';
import {NOT_RECOMMENDED} from '#/domain/investConstants';
import {capitalizeWords, roundOffNumber} from '#/domain/utilities';
import {isCustomAllocation, STRATEGY_NAME_DESCRIPTIONS} from '#/features/offerings/strategies/allocation';
import {assetAllocationActions} from '#/features/offerings/strategies/assetAllocationSlice';
import {GreyList} from '#/features/offerings/strategies/GreyList';
import {Remark} from '#/features/offerings/strategies/StrategyCard';
import {StrategyIcon} from '#/features/offerings/strategies/StrategyIcon';
import {dispatch, useAppSelector} from '#/state/store';
import {isScored, savedRiskProfile} from '../riskProfile';
import {FigurePair} from './FigurePair';
import {growthOf, targetRows, withOwnPercentages} from './strategy';

const {setSelectedAssetAllocation, changeAssetAllocationWizardStep} = assetAllocationActions;

/** Shows a strategy in detail, with a benchmark of its own. */
export function showInDetail(strategy?: AllocationStrategy) {
  dispatch(setSelectedAssetAllocation(strategy));
  dispatch(assetAllocationActions.setIsDetailedView(true));
  dispatch(assetAllocationActions.invalidateInflationBenchmarkGraphData());
  dispatch(changeAssetAllocationWizardStep(BRIEF_ASSET_ALLOCATION));
}

const editOwn = () => void dispatch(changeAssetAllocationWizardStep(CUSTOM_ALLOCATION));

type Props = {
  confirmStrategy: (strategy: AllocationStrategy) => void;
  onPersonalise: () => void;
  onRetry: () => void;
};

/** The plan's strategies, to pick one from. */
export function GrowthStrategySelection({confirmStrategy, onPersonalise, onRetry}: Props) {
  const strategies = useAppSelector(state => state.assetAllocation.assetAllocationStrategies);
  const current = useAppSelector(state => state.assetAllocation.currentSelectedAllocation);
  const hasProfile = useAppSelector(state => isScored(savedRiskProfile(state)));
  // A tap counts until the current strategy changes.
  const [tap, setTap] = useState<{code: string; instead?: string}>();
  const code = tap && tap.instead === current?.code ? tap.code : current?.code;
  const found = strategies.find(strategy => strategy.code === code);
  const picked = found && withOwnPercentages(found);
  const page = useRef<ScrollView>(null);
  const isScrolled = useRef(false);
  useStepBack();

  /** The investor's own allocation is the last in the list. If it is chosen, the page scrolls there, or nobody would see it. */
  function showChosen() {
    if (!isScrolled.current && code === CUSTOM) page.current?.scrollToEnd({animated: false});
    isScrolled.current = true;
  }

  function save(strategy: AllocationStrategy) {
    dispatch(setSelectedAssetAllocation(strategy));
    confirmStrategy(strategy);
  }

  const group = (isRecommended: boolean) => ({
    options: strategies
      .filter(strategy => !!strategy.recommended === isRecommended)
      .map(strategy => ({
        key: strategy.code,
        testID: strategy.code,
        label: <Name strategy={strategy} isDiscouraged={strategy.name === 'Equity Only'} />,
        subLabel: strategy.code === code ? <Details strategy={strategy} /> : undefined,
      })),
    selectedOption: {key: code},
    onClickHandler: ({key}: {key: string}) => setTap({code: key, instead: current?.code}),
  });
  const others = group(false);

  const footer = (
    <KvFooterButton
      alignment="column"
      buttonActions={[
        {
          label: 'Save & Continue',
          testID: 'button-set-asset-allocation',
          disabled: !picked,
          onPress: () => picked && save(picked),
        },
        {
          label: 'View Target Allocation',
          testID: 'button-view-target-allocation',
          variant: 'tertiary',
          disabled: !picked,
          onPress: () => showInDetail(picked),
        },
      ]}
    />
  );

  return (
    <AppLayout
      screenHeading="Growth Strategy"
      title="Choose a growth strategy"
      contentTopOffsetRef={page}
      onContentSizeChange={showChosen}
      contentContainerStyle={[atomicStyles.pt20, atomicStyles.pb32]}
      footerSection={footer}
    >
      {strategies.length ? (
        <View testID="label-recommended" style={atomicStyles.mb12}>
          <KvRadioGroup
            {...group(true)}
            headerText="Recommended"
            headerIcon={<VoiceRecommended fill={baseColors.gradient_color_start} />}
          />
        </View>
      ) : (
        <View style={atomicStyles.mb12}>
          <FailedLoad what="the growth strategies" onRetry={onRetry} />
        </View>
      )}
      {others.options.length > 0 && <KvRadioGroup {...others} headerText="Other Strategies" />}
      {!strategies.some(isCustomAllocation) && (
        <Choice
          testID="card-custom-allocation"
          onPress={editOwn}
          end={<ChevronRight width={16} height={16} />}
        >
          <Name strategy={{code: CUSTOM, ...STRATEGY_NAME_DESCRIPTIONS[CUSTOM]}} isDiscouraged />
        </Choice>
      )}
      {!hasProfile && (
        <View style={atomicStyles.mt24}>
          <FieldHeading>Not sure which one to choose?</FieldHeading>
          <Choice
            testID="card-personalise-strategy"
            onPress={onPersonalise}
            end={
              <Image
                source={imageAssets.growthStrategyImages}
                resizeMode="contain"
                style={{width: 95, height: 65}}
              />
            }
          >
            <KvSize16Weight520 isParagraph>Personalise growth strategy</KvSize16Weight520>
            <Remark>Get a tailored strategy by evaluating your risk tolerance.</Remark>
          </Choice>
        </View>
      )}
    </AppLayout>
  );
}

const Name = ({strategy, isDiscouraged}: {strategy: AllocationStrategy; isDiscouraged: boolean}) => (
  <View style={atomicStyles.gap6}>
    <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.flexWrap, atomicStyles.gap8]}>
      <StrategyIcon code={strategy.code} width={16} height={16} />
      <KvSize16Weight520>{strategy.name}</KvSize16Weight520>
      {isDiscouraged && (
        <View style={[atomicStyles.bgRed50, atomicStyles.br100, atomicStyles.px8, atomicStyles.py4]}>
          <KvSize12Weight400 color={TypographyColors.loss}>{NOT_RECOMMENDED}</KvSize12Weight400>
        </View>
      )}
    </View>
    <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
      {strategy.meta?.short}
    </KvSize14Weight440>
  </View>
);

const Details = ({strategy}: {strategy: AllocationStrategy}) => (
  <View style={atomicStyles.gap8}>
    {!isCustomAllocation(strategy) && (
      <FigurePair
        figures={[
          {value: strategy.meta?.volatility || '-', name: 'Price Fluctuation'},
          {value: `${growthOf(strategy)}%`, name: '10Y Growth', color: TypographyColors.gain},
        ]}
      />
    )}
    <GreyList
      rows={targetRows(strategy).map(({name, assetClassCode, allocation}) => ({
        name: capitalizeWords(name ?? assetClassCode),
        value: `${roundOffNumber(allocation)}%`,
      }))}
    />
    {isCustomAllocation(strategy) && (
      <>
        <Divider marginVertical={4} />
        <KvPressable
          role="button"
          hitSlop={12}
          onPress={editOwn}
          style={[atomicStyles.flexRowVerticalCenter, atomicStyles.justifyContentSpaceBetween]}
        >
          <KvSize15Weight520 color={TypographyColors.primary}>Edit allocation</KvSize15Weight520>
          <ChevronRight width={16} height={16} />
        </KvPressable>
      </>
    )}
  </View>
);

type ChoiceProps = {testID: string; onPress: () => void; end: ReactNode; children: ReactNode};

const Choice = ({end, children, ...press}: ChoiceProps) => (
  <KvPressable
    {...press}
    role="button"
    style={[
      atomicStyles.bgWhite,
      atomicStyles.cardContainer,
      atomicStyles.flexRowVerticalCenter,
      atomicStyles.gap12,
    ]}
  >
    <View style={[atomicStyles.flexOne, atomicStyles.gap4]}>{children}</View>
    {end}
  </KvPressable>
);
