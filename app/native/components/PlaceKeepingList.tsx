import {useNavigation} from '@react-navigation/native';
import {FlashList, type FlashListProps, type FlashListRef} from '@shopify/flash-list';
import {useRef, useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from './primary/vantile/atomicStyles';

/**
 * A long list from which other screens are opened. In the browser a covered screen has no size: a list there would take all
 * its rows for flat and lose its place. So it is put away meanwhile, and comes back at the row where it stood.
 */
export function PlaceKeepingList<Item>({onScroll, ...props}: FlashListProps<Item>) {
  const navigation = useNavigation();
  const list = useRef<FlashListRef<Item>>(null);
  const firstRow = useRef(0);
  const [{hasRoom, row}, setPlace] = useState({hasRoom: true, row: 0});
  return (
    <View
      style={atomicStyles.flexOne}
      onLayout={({nativeEvent: {layout}}) => {
        if (hasRoom !== layout.height > 0) setPlace({hasRoom: !hasRoom, row: firstRow.current});
      }}
    >
      {hasRoom && (
        <FlashList
          {...props}
          ref={list}
          initialScrollIndex={row > 0 && row < (props.data?.length ?? 0) ? row : undefined}
          onScroll={event => {
            if (!navigation.isFocused()) return;
            firstRow.current = list.current?.getFirstVisibleIndex() ?? 0;
            onScroll?.(event);
          }}
        />
      )}
    </View>
  );
}
