import {View} from 'react-native';
import {atomicStyles} from '../atomicStyles';
import {KvSize14Weight440, KvSize15Weight440, TypographyColors} from '../typography';

const UNORDERED_LIST = 'UNORDERED_LIST';
const UNORDERED_LIST_DASH = 'UNORDERED_LIST_DASH';
const ORDERED_LIST = 'ORDERED_LIST';

type Item = {
  title: string;
  /** In place of the item's number. */
  iconLabel?: string | number;
};

type Props = {
  items?: readonly Item[];
  listType?: typeof UNORDERED_LIST | typeof UNORDERED_LIST_DASH | typeof ORDERED_LIST;
};

/** Short texts one below the other, with a dot, a dash or a number each. */
export function List({items = [], listType = UNORDERED_LIST}: Props) {
  const markerOf = ({iconLabel}: Item, place: number) => {
    if (listType === ORDERED_LIST) return `${iconLabel ?? place + 1}.`;
    return listType === UNORDERED_LIST_DASH ? '–' : '•';
  };
  return (
    <View style={atomicStyles.alignItemsCenter}>
      {items.map((item, place) => (
        <View key={item.title} style={[atomicStyles.flexRow, atomicStyles.fullWidth, atomicStyles.mb8]}>
          <View style={atomicStyles.pr6}>
            <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
              {markerOf(item, place)}
            </KvSize14Weight440>
          </View>
          <View style={atomicStyles.flexOne}>
            <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
              {item.title}
            </KvSize15Weight440>
          </View>
        </View>
      ))}
    </View>
  );
}
