import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {Gesture, GestureDetector, GestureHandlerRootView} from 'react-native-gesture-handler';
import {onButtonTouch} from '../buttons/buttonTouch';
import {KvPressable} from '../buttons/KvPressable';
import {KvSize16Weight460, TypographyColors} from '../typography';
import {useScrollRest} from '../useScrollRest';

const ENTRY_HEIGHT = 44;
const VISIBLE_ENTRIES = 5;

type Props = {
  label: string;
  entries: string[];
  /** Position of the selected entry; -1 for none. */
  selected: number;
  onSelect: (index: number) => void;
  isDisabled?: boolean;
};

/** One spinning wheel: turn it, or press an entry. */
export function Wheel({label, entries, selected, onSelect, isDisabled = false}: Props) {
  const list = useRef<ScrollView>(null);
  const [turns, setTurns] = useState(0);
  /** Where the wheel stands, whether it was sent to the selected entry and isn't there yet, and whether a finger holds it. */
  const way = useRef({y: 0, isSent: false, isHeld: false});
  // A wheel opens at its entry. If it turned there, the jump after its layout would end beside it.
  const isPlaced = useRef(false);

  function turnTo(index: number, animated: boolean) {
    const y = Math.max(index, 0) * ENTRY_HEIGHT;
    way.current.isSent = animated && index === selected && Math.abs(way.current.y - y) > 1;
    if (!animated) way.current.y = y;
    list.current?.scrollTo({y, animated});
  }

  // Runs after each turn too: if the owner doesn't accept an entry, the wheel turns back.
  const follow = useEffectEvent(() => turnTo(selected, isPlaced.current));
  useEffect(() => follow(), [selected, turns]);

  const entryAt = (y: number) => Math.min(Math.max(Math.round(y / ENTRY_HEIGHT), 0), entries.length - 1);
  function choose(index: number) {
    onSelect(index);
    setTurns(count => count + 1);
  }

  const settle = useScrollRest(y => {
    // Whoever stops to read hasn't chosen yet.
    if (way.current.isHeld) return;
    const index = entryAt(y);
    // A busy device may stop the wheel halfway to the selected entry: send it on.
    if (way.current.isSent && index !== selected) turnTo(selected, true);
    // Offsets are whole pixels, not points.
    else if (Math.abs(y - index * ENTRY_HEIGHT) > 1) turnTo(index, true);
    else if (index !== selected) choose(index);
    else way.current.isSent = false;
  });

  function hold() {
    way.current.isSent = false;
    way.current.isHeld = true;
  }
  function letGo() {
    way.current.isHeld = false;
    settle(way.current.y);
  }

  // "Continue" takes the entry that the wheel shows, even if it still turns or has only just stopped.
  const halt = useEffectEvent(() => {
    const index = entryAt(way.current.y);
    if (!way.current.isSent && index !== selected) choose(index);
  });
  useEffect(() => onButtonTouch(() => halt()), []);

  // The wheel claims the finger first, or a sheet around it would be dragged down.
  const turn = Gesture.Simultaneous(Gesture.Native(), Gesture.Pan().activeOffsetY([-2, 2]));

  return (
    <GestureHandlerRootView role="radiogroup" aria-label={label} style={styles.wheel}>
      <GestureDetector gesture={turn} touchAction="pan-y">
        <ScrollView
          ref={list}
          onScroll={({nativeEvent}) => {
            way.current.y = nativeEvent.contentOffset.y;
            settle(way.current.y);
          }}
          onTouchStart={hold}
          onTouchEnd={letGo}
          onTouchCancel={letGo}
          // Phones end a touch that begins to drag.
          onScrollBeginDrag={hold}
          onScrollEndDrag={letGo}
          onContentSizeChange={() => {
            isPlaced.current = true;
            turnTo(selected, false);
          }}
          scrollEventThrottle={16}
          scrollEnabled={!isDisabled}
          snapToInterval={ENTRY_HEIGHT}
          showsVerticalScrollIndicator={false}
          nestedScrollEnabled
          contentContainerStyle={styles.entries}
        >
          {entries.map((entry, index) => (
            <KvPressable
              key={entry}
              role="radio"
              aria-checked={index === selected}
              disabled={isDisabled}
              // The keyboard stops once at each wheel, and turns it by the arrows.
              tabIndex={index === Math.max(selected, 0) ? 0 : -1}
              onFocus={() => {
                if (index !== selected) onSelect(index);
              }}
              onPress={() => onSelect(index)}
              style={styles.entry}
            >
              <KvSize16Weight460
                keepsSize
                textAlign="center"
                color={index === selected ? TypographyColors.high_contrast : TypographyColors.low_contrast}
              >
                {entry}
              </KvSize16Weight460>
            </KvPressable>
          ))}
        </ScrollView>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  wheel: {height: ENTRY_HEIGHT * VISIBLE_ENTRIES},
  entries: {paddingVertical: ENTRY_HEIGHT * ((VISIBLE_ENTRIES - 1) / 2)},
  entry: {height: ENTRY_HEIGHT, justifyContent: 'center'},
});
