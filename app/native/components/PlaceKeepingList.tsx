import {useNavigation} from '@react-navigation/native';
import {FlashList, type FlashListProps, type FlashListRef, useFlashListContext} from '@shopify/flash-list';
import {type ComponentProps, useRef, useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from './primary/vantile/atomicStyles';

const TOP = {row: 0, offset: 0};

type Props<Item> = Omit<FlashListProps<Item>, 'onLoad' | 'CellRendererComponent'>;

/**
 * A long list from which other screens are opened. In the browser a covered screen has no size, and a list on it would lose
 * its place. So the list is removed while its screen is covered, and comes back at the row where it was.
 */
export function PlaceKeepingList<Item>({onScroll, ...props}: Props<Item>) {
  const navigation = useNavigation();
  const list = useRef<FlashListRef<Item>>(null);
  const stand = useRef(TOP);
  const [{hasRoom, row, offset}, setPlace] = useState({hasRoom: true, ...TOP});
  return (
    <View
      style={atomicStyles.flexOne}
      onLayout={({nativeEvent: {layout}}) => {
        if (hasRoom !== layout.height > 0) setPlace({hasRoom: !hasRoom, ...stand.current});
      }}
    >
      {hasRoom && (
        <FlashList
          {...props}
          ref={list}
          CellRendererComponent={Cell}
          initialScrollIndex={row > 0 && row < (props.data?.length ?? 0) ? row : undefined}
          // If the heading was still in sight, there is no row to come back to, only an offset.
          onLoad={() => row === 0 && offset > 0 && list.current?.scrollToOffset({offset, animated: false})}
          onScroll={event => {
            if (!navigation.isFocused()) return;
            stand.current = {
              row: Math.max(list.current?.getFirstVisibleIndex() ?? 0, 0),
              offset: event.nativeEvent.contentOffset.y,
            };
            onScroll?.(event);
          }}
        />
      )}
    </View>
  );
}

/** A row's size may be reported after the list has got shorter. FlashList fails if it hears of a row that is gone. */
function Cell({index, onLayout, ...props}: ComponentProps<typeof View> & {index: number}) {
  const list = useFlashListContext();
  return <View {...props} onLayout={event => list?.getRef()?.getLayout(index) && onLayout?.(event)} />;
}
