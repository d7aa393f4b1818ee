import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {type CardOption, NavigationCard} from './NavigationCard';

type Props = {
  options?: CardOption[];
  onClickHandler: (option: CardOption) => void;
  /** In one row instead of one below the other. */
  isHorizontal?: boolean;
  isSmallIcon?: boolean;
};

/** Cards that each lead somewhere. */
export const NavigationCardGroup = ({
  options = [],
  onClickHandler,
  isHorizontal = false,
  isSmallIcon = false,
}: Props) => (
  <View style={[atomicStyles.gap12, isHorizontal && atomicStyles.flexRow]}>
    {options.map(option => (
      <View key={option.key} style={isHorizontal && atomicStyles.flexOne}>
        <NavigationCard option={option} isSmallIcon={isSmallIcon} onPress={() => onClickHandler(option)} />
      </View>
    ))}
  </View>
);
