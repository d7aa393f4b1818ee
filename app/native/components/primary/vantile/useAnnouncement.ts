import {NavigationContext} from '@react-navigation/native';
import {use, useEffect, useRef} from 'react';
import {AccessibilityInfo, TextInput} from 'react-native';
import {announce} from '#/platform/announce';

type Options = {
  /** The text is told again when this changes. */
  turn?: unknown;
  /** Cuts off the text before it, for one that changes with every key. */
  cutsIn?: boolean;
  /** Told when it changes or comes while the investor types, but not as the screen opens: it may be an amount. */
  isHint?: boolean;
};

/**
 * Has the screen reader tell a text as soon as it shows. A live region wouldn't do: iOS knows none, and Android tells only
 * what changes in one. The answer is for the view that holds the text. Behind another screen nothing is told: the investor
 * reads it on coming back.
 */
export function useAnnouncement(
  text = '',
  {turn, cutsIn = false, isHint = false}: Options = {},
): {'aria-live'?: 'polite'} {
  const navigation = use(NavigationContext);
  const isFollowing = useRef(false);
  useEffect(() => {
    const isAnswer = !isHint || isFollowing.current || !!TextInput.State.currentlyFocusedInput();
    if (text && isAnswer && navigation?.isFocused() !== false) {
      // The first one waits, so that a screen's title or a letter is heard to its end.
      if (cutsIn && isFollowing.current) AccessibilityInfo.announceForAccessibility(text);
      else announce(text);
    }
    isFollowing.current = !!text;
  }, [navigation, text, turn, cutsIn, isHint]);
  return {};
}
