import {useEffect} from 'react';
import {AccessibilityInfo} from 'react-native';
import {announce} from '#/platform/announce';

type Options = {
  /** The text is told again when this changes. */
  turn?: unknown;
  /** Cuts off what is being said, for a text that changes with every key. */
  cutsIn?: boolean;
};

/**
 * Has the screen reader tell a text as soon as it shows. A live region wouldn't do: iOS knows none, and Android tells only
 * what changes in one. The answer is for the view that holds the text.
 */
export function useAnnouncement(text = '', {turn, cutsIn = false}: Options = {}): {'aria-live'?: 'polite'} {
  useEffect(() => {
    if (!text) return;
    if (cutsIn) AccessibilityInfo.announceForAccessibility(text);
    else announce(text);
  }, [text, turn, cutsIn]);
  return {};
}
