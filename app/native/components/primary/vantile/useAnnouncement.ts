import {useEffect} from 'react';
import {AccessibilityInfo} from 'react-native';

/**
 * Has the screen reader tell a text as soon as it shows. A live region wouldn't do: iOS knows none, and Android tells only
 * what changes in one. The answer is for the view that holds the text.
 */
export function useAnnouncement(text = ''): {'aria-live'?: 'polite'} {
  useEffect(() => {
    if (text) AccessibilityInfo.announceForAccessibility(text);
  }, [text]);
  return {};
}
