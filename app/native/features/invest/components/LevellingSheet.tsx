import {Image, View} from 'react-native';
import {GreenTick} from '#/components/icons/GreenTick';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';
import {
  LEVELLING_BENEFITS,
  LEVELLING_EXPLAINATION,
  WHAT_IS_LEVELLING,
} from '#/features/offerings/strategies/allocation';
import {LabelWithIcon} from './LabelWithIcon';

export const StrategyPicture = () => (
  <Image
    source={imageAssets.growthStrategyImages}
    resizeMode="contain"
    style={[{width: 116, height: 84}, atomicStyles.mx8, atomicStyles.mb8]}
  />
);

/** Tells what levelling does. */
export const LevellingSheet = (sheet: {open: boolean; onDismiss: () => void}) => (
  <KvBottomSheet {...sheet} label={WHAT_IS_LEVELLING} testID="bottomsheet-levelling">
    <View style={atomicStyles.px12}>
      <StrategyPicture />
      <SheetTitle title={WHAT_IS_LEVELLING}>{LEVELLING_EXPLAINATION}</SheetTitle>
      {LEVELLING_BENEFITS.map(benefit => (
        <LabelWithIcon key={benefit} label={benefit} icon={<GreenTick width={16} height={16} />} />
      ))}
    </View>
  </KvBottomSheet>
);
