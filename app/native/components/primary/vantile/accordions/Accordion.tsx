import {type ReactNode, useState} from 'react';
import {View} from 'react-native';
import {AccordionContent} from './AccordionContent';
import {AccordionHeader} from './AccordionHeader';

export type AccordionListItem = {
  title?: string;
  description?: string;
  /** Ends the header's test id. */
  key?: string;
  /** False: no chevron, and presses do nothing. */
  isExpandable?: boolean;
  /** Shows the content whether it is open or not. */
  showContent?: boolean;
  testID?: string;
};

type Props<Item> = {
  itemList: Item[];
  /** Each draws its part in place of the title, the description or the chevron. */
  renderHeader?: (item: Item) => ReactNode;
  renderContent?: (item: Item) => ReactNode;
  renderToggle?: (item: Item) => ReactNode;
};

/** Sections made from a list, of which one at most is open. */
export function Accordion<Item extends AccordionListItem>({
  itemList,
  renderHeader,
  renderContent,
  renderToggle,
}: Props<Item>) {
  const [open, setOpen] = useState<number>();
  return itemList.map((item, index) => (
    <View key={index} testID={item.testID}>
      <AccordionHeader
        item={item}
        index={index}
        renderHeader={renderHeader}
        renderToggle={renderToggle}
        isToggled={open === index}
        handleAccordionToggle={pressed => setOpen(pressed === open ? undefined : pressed)}
      />
      {(open === index || item.showContent) && <AccordionContent item={item} renderContent={renderContent} />}
    </View>
  ));
}
