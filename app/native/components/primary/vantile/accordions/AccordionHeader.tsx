import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '../atomicStyles';
import {KvPressable} from '../buttons/KvPressable';
import {ToggleButton} from '../choices/ToggleButton';
import {KvSize15Weight460, TypographyColors} from '../typography';
import type {AccordionListItem} from './Accordion';

type Props<Item> = {
  item: Item;
  index: number;
  renderHeader?: (item: Item) => ReactNode;
  renderToggle?: (item: Item) => ReactNode;
  isToggled: boolean;
  handleAccordionToggle: (index: number) => void;
};

export function AccordionHeader<Item extends AccordionListItem>({
  item,
  index,
  renderHeader,
  renderToggle,
  isToggled,
  handleAccordionToggle,
}: Props<Item>) {
  const {key = '', isExpandable = true} = item;
  return (
    <KvPressable
      role={isExpandable ? 'button' : undefined}
      aria-expanded={isExpandable ? isToggled : undefined}
      disabled={!isExpandable}
      testID={`accordian-${key} ${isToggled ? ' accordian--active' : ''}`}
      onPress={() => handleAccordionToggle(index)}
    >
      <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.pa16, atomicStyles.borderTopGray]}>
        <View style={atomicStyles.flexOne}>
          {renderHeader ? (
            renderHeader(item)
          ) : (
            <KvSize15Weight460 color={TypographyColors.base}>{item.title}</KvSize15Weight460>
          )}
        </View>
        {isExpandable && (renderToggle ? renderToggle(item) : <ToggleButton toggled={isToggled} />)}
      </View>
    </KvPressable>
  );
}
