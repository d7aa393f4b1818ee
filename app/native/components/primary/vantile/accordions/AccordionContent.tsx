import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '../atomicStyles';
import {KvSize14Weight440} from '../typography';
import type {AccordionListItem} from './Accordion';

export const AccordionContent = <Item extends AccordionListItem>({
  item,
  renderContent,
}: {
  item: Item;
  renderContent?: (item: Item) => ReactNode;
}) => (
  <View style={[atomicStyles.px16, atomicStyles.pb16]}>
    {renderContent ? renderContent(item) : <KvSize14Weight440>{item.description}</KvSize14Weight440>}
  </View>
);
