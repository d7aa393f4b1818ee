import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {FieldHeading} from '#/components/primary/vantile/inputs/FieldHeading';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';
import {
  KvSize14Weight440,
  KvSize15Weight520,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {groupByAssetClass} from '#/domain/allocation';
import {getReturnRate, isCustomAllocation} from '#/features/offerings/strategies/allocation';
import {StrategyIcon} from '#/features/offerings/strategies/StrategyIcon';
import {useAppSelector} from '#/state/store';
import {CurrentTargetAllocation} from '../strategies/CurrentTargetAllocation';
import {useWizardPlan} from '../wizard/selectors';
import {LevellingCard} from './LevellingCard';
import {StrategyPicture} from './LevellingSheet';

type Props = {
  onChangeStrategy: () => void;
  showLevellingCard: boolean;
  isLevellingEnabled: boolean;
  handleLevellingToggle: (isOn: boolean) => void;
};

/** The strategy that the recommendation follows, for a sheet. */
export function AssetAllocationOptimised(props: Props) {
  const plan = useWizardPlan();
  const offeringCode = useAppSelector(state => state.investMf.fundType);
  const strategy = useAppSelector(state => state.investMf.wizard.strategy);
  const strategies = useAppSelector(state => state.assetAllocation.assetAllocationStrategies);
  const rate = strategy ? Number(getReturnRate(strategy, strategies).return_rate) : 0;
  const returns = rate ? `Expected returns upto ${(rate * 100).toFixed(2)}%` : '';

  return (
    <View style={atomicStyles.px12}>
      <StrategyPicture />
      <SheetTitle title="Asset Allocation Optimised">
        {`With each new investment, Kovantra propels you closer to your target asset allocation, determined by the growth strategy you've selected for ${plan?.title ?? ''}.`}
      </SheetTitle>
      <View
        style={[
          atomicStyles.bgGray50,
          atomicStyles.cardContainer,
          atomicStyles.flexRowVerticalCenter,
          atomicStyles.gap12,
        ]}
      >
        <StrategyIcon code={strategy?.code} />
        <View style={[atomicStyles.flexOne, atomicStyles.gap4]}>
          <KvSize16Weight520>{strategy?.name}</KvSize16Weight520>
          <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
            {isCustomAllocation(strategy) ? 'Built by you' : returns}
          </KvSize14Weight440>
        </View>
        <KvPressable role="button" testID="label-change" hitSlop={14} onPress={props.onChangeStrategy}>
          <KvSize15Weight520 color={TypographyColors.primary}>Change</KvSize15Weight520>
        </KvPressable>
      </View>
      {props.showLevellingCard && (
        <LevellingCard enabled={props.isLevellingEnabled} onToggle={props.handleLevellingToggle} />
      )}
      <View style={atomicStyles.mt24}>
        <FieldHeading>Current vs target asset allocation</FieldHeading>
        <View style={[atomicStyles.bgGray50, atomicStyles.cardRadius, atomicStyles.px16, atomicStyles.py4]}>
          <CurrentTargetAllocation
            groupedTargetAllocation={groupByAssetClass(strategy?.baskets_allocation)}
            offeringCode={offeringCode}
          />
        </View>
      </View>
    </View>
  );
}
