import {type ReactNode, useState} from 'react';
import {View} from 'react-native';
import {AssetAllocationOptimised as OptimisedIcon} from '#/components/icons/AssetAllocationOptimised';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {GreenTick} from '#/components/icons/GreenTick';
import {VoiceRecommended} from '#/components/icons/VoiceRecommended';
import {withLoader} from '#/components/overlay/useLoader';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {useSuccessToast} from '#/components/primary/vantile/sheets/useSuccessToast';
import {
  KvSize14Weight440,
  KvSize16Weight460,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {type AllocationStep, BRIEF_ASSET_ALLOCATION, SELECT_GROWTH_STRATEGY} from '#/domain/allocation';
import {LEVELLING_ENABLED, LEVLLING_NOT_ENABLED} from '#/features/offerings/strategies/allocation';
import {useWealthRows} from '#/features/portfolio/hooks';
import {getIsProjectGenesis} from '#/services/experiments';
import {useStackNavigation} from '#/state/hooks';
import {useAppSelector, useRead} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {isRiskProfileKnown} from '../riskProfile';
import {wizardEvents} from '../wizard/events';
import {changeLevelling} from '../wizard/moves';
import {AssetAllocationOptimised} from './AssetAllocationOptimised';
import {LabelWithIcon} from './LabelWithIcon';
import {ABOVE_FOOTER} from './toasts';

/** Says that the recommendation follows a growth strategy, or leads to one. */
export function StrategyRow() {
  const navigation = useStackNavigation();
  const showSuccess = useSuccessToast();
  const offeringCode = useAppSelector(state => state.investMf.fundType);
  const offeringTemplate = useAppSelector(state => state.investMf.offeringTemplate);
  const isLevellingEnabled = useAppSelector(state => !!state.investMf.wizard.isLevellingEnabled);
  const hasProfile = useAppSelector(isRiskProfileKnown);
  const hasStrategy = useAppSelector(state => !!state.investMf.wizard.strategy);
  const hasNoPlans = useRead(getIsProjectGenesis);
  const canLevel =
    useWealthRows({asset_class: true, ...(!hasNoPlans && {offering: offeringCode})}).length > 0;
  const [isOpen, setOpen] = useState(false);

  function goToAssetAllocationWizard(step: AllocationStep) {
    setOpen(false);
    if (hasProfile)
      navigation.navigate('asset_allocation_activation', {step, offeringCode, offeringTemplate});
    else navigation.navigate('survey', {offeringCode, offeringTemplate});
  }

  function showAssetAllocationModalHandler() {
    setOpen(true);
    wizardEvents.allocationShown();
  }

  const [handleLevellingToggle] = useOnePress(async (isCurrent, isOn: boolean) => {
    setOpen(false);
    const isUpdated = await withLoader(changeLevelling(isOn), 'Updating Funds');
    if (isUpdated && isCurrent()) showSuccess('Funds Updated', ABOVE_FOOTER);
  });

  if (!hasProfile || !hasStrategy)
    return (
      <Row
        testID="label-personalise-growth-strategy"
        icon={<VoiceRecommended />}
        title="Personalise my growth strategy"
        onPress={() => goToAssetAllocationWizard(BRIEF_ASSET_ALLOCATION)}
      />
    );

  return (
    <View>
      <Row
        testID="label-asset-allocation-optimised"
        icon={<OptimisedIcon />}
        title="Asset Allocation Optimised"
        text="For your target allocation."
        onPress={showAssetAllocationModalHandler}
      />
      {canLevel && (
        <LabelWithIcon
          label={isLevellingEnabled ? LEVELLING_ENABLED : LEVLLING_NOT_ENABLED}
          icon={isLevellingEnabled && <GreenTick width={16} height={16} />}
        />
      )}
      <KvBottomSheet open={isOpen} onDismiss={() => setOpen(false)} testID="asset-allocation-optimised-modal">
        <AssetAllocationOptimised
          onChangeStrategy={() => goToAssetAllocationWizard(SELECT_GROWTH_STRATEGY)}
          showLevellingCard={canLevel}
          isLevellingEnabled={isLevellingEnabled}
          handleLevellingToggle={handleLevellingToggle}
        />
      </KvBottomSheet>
    </View>
  );
}

type RowProps = {testID: string; icon: ReactNode; title: string; text?: string; onPress: () => void};

const Row = ({icon, title, text, ...press}: RowProps) => (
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
    {icon}
    <View style={[atomicStyles.flexOne, atomicStyles.gap4]}>
      <KvSize16Weight460 isParagraph>{title}</KvSize16Weight460>
      {!!text && <KvSize14Weight440 color={TypographyColors.weak}>{text}</KvSize14Weight440>}
    </View>
    <ChevronRight width={16} height={16} />
  </KvPressable>
);
