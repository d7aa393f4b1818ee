import {View} from 'react-native';
import {SwitchCard} from '../choices/SwitchCard';
import {BaseStackCard, type StackCardItem} from './BaseStackCard';
import {getRadiusBottom, getRadiusTop, stackCardStyles} from './stackCardStyles';

export type MenuEntry =
  | {item: StackCardItem; onClick?: () => void; testID?: string; isSwitchCard?: false}
  | {
      /** Its text is the switch's label. */
      item: StackCardItem & {enabled?: boolean};
      onClick?: (isOn: boolean) => void;
      isSwitchCard: true;
      isDisabled?: boolean;
    };

/** A menu in one rounded block. */
export const MenuStackCards = ({
  listArray = [],
  testID = 'MENU-STACK',
}: {
  listArray?: MenuEntry[];
  testID?: string;
}) =>
  listArray.map((entry, index) => (
    <View key={index} testID={`${testID}-${index}`}>
      {entry.isSwitchCard ? (
        <SwitchCard
          label={entry.item.text}
          enabled={entry.item.value === true || entry.item.enabled}
          onToggle={isOn => entry.onClick?.(isOn)}
          isDisabled={entry.isDisabled}
          testID={`switch-${testID}-${index}`}
          cardStyles={[getRadiusTop(index), getRadiusBottom(listArray.length, index)]}
        />
      ) : (
        <BaseStackCard
          id={index}
          listLength={listArray.length}
          item={entry.item}
          testID={entry.testID ?? `menuitem-${testID}-base-${index}`}
          onClick={entry.onClick && (() => entry.onClick?.())}
        />
      )}
      {index < listArray.length - 1 && <View style={stackCardStyles.dividerStyle} />}
    </View>
  ));
